import type { LiveMessage } from '#/wire/src/chat';

export type LiveMessageListener = (message: LiveMessage) => void;

/** Live messages. A channel is named by the user's id, a full stop and the chat's id. */
export interface Pubnub {
  /** Resolves also when the start failed; the app then goes on without live messages. */
  init(userId: string): Promise<void>;
  subscribe(channels: string[]): void;
  unsubscribe(channels: string[]): void;
  /** Leaves all channels but the given ones and those that somebody listens to. */
  resetSubscriptions(channels: string[]): void;
  setGlobalListener(listener: LiveMessageListener): void;
  removeGlobalListener(): void;
  setChannelListener(channel: string, listener: LiveMessageListener): void;
  /** Given a listener, only while that one still is the channel's. */
  removeChannelListener(channel: string, listener?: LiveMessageListener): void;
  deinit(): void;
}
