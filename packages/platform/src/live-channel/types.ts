export interface LiveChannelSettings {
  authKey: string;
  subscribeKey: string;
  userId: string;
}

export interface LiveChannelListeners {
  message(event: { channel: string; message: unknown }): void;
  presence?(event: { channel: string; action: string }): void;
  status?(event: { category: string }): void;
}

export interface LiveChannelClient {
  addListener(listeners: LiveChannelListeners): void;
  /** With presence. */
  subscribe(channels: string[]): void;
  unsubscribe(channels: string[]): void;
  unsubscribeAll(): void;
  /** Leaves every channel and ends the client's requests. */
  stop(): void;
}

/** The hosted publish/subscribe service that carries live chat messages. */
export interface LiveChannel {
  connect(settings: LiveChannelSettings): Promise<LiveChannelClient>;
}
