import type { LiveMessage } from '#/wire/src/chat';

export type LiveMessageListener = (message: LiveMessage) => void;

/**
 * Live messages. A channel is named by the user's id, a full stop and the chat's id.
 * Implemented in `utils/src/live-messaging/pubnub-manager`.
 */
export interface Pubnub {
  /** Resolves with whether there is a connection. The app goes on without live messages where there is none. */
  init(userId: string): Promise<boolean>;
  subscribe(channels: string[]): void;
  unsubscribe(channels: string[]): void;
  /** Leaves all channels but the given ones and those that somebody listens to. */
  resetSubscriptions(channels: string[]): void;
  setGlobalListener(listener: LiveMessageListener): void;
  removeGlobalListener(): void;
  /** `catchUp` looks for what was missed: each time that messages begin to arrive, and every few seconds while they don't. */
  setChannelListener(channel: string, listener: LiveMessageListener, catchUp?: () => void): void;
  /** Given a listener, only while that one still is the channel's. */
  removeChannelListener(channel: string, listener?: LiveMessageListener): void;
  deinit(): void;
}
