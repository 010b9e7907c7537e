import type { LiveChannel, LiveChannelClient, LiveChannelListeners, LiveChannelSettings } from './types';

interface FakeClient {
  settings: LiveChannelSettings;
  channels: Set<string>;
  listeners: LiveChannelListeners[];
  isStopped: boolean;
}

export const fakeLiveChannel = {
  clients: [] as FakeClient[],
  /** The next connect rejects with it. */
  failure: undefined as Error | undefined,
  /** Delivers a message to every client that is subscribed to the channel. */
  push(channel: string, message: unknown): void {
    for (const { channels, listeners } of fakeLiveChannel.clients) {
      if (channels.has(channel)) for (const listener of listeners) listener.message({ channel, message });
    }
  },
  /** The clients' connections fail or come back, in the vendor's words. */
  report(...categories: string[]): void {
    for (const category of categories) {
      for (const { listeners } of fakeLiveChannel.clients) for (const { status } of listeners) status?.({ category });
    }
  },
};

export const liveChannel: LiveChannel = {
  connect: async (settings) => {
    const { failure } = fakeLiveChannel;
    fakeLiveChannel.failure = undefined;
    if (failure) throw failure;
    const client: FakeClient = { settings, channels: new Set(), listeners: [], isStopped: false };
    fakeLiveChannel.clients.push(client);
    return clientOf(client);
  },
};

function clientOf(client: FakeClient): LiveChannelClient {
  return {
    addListener: (listeners) => {
      client.listeners.push(listeners);
    },
    subscribe: (channels) => {
      for (const channel of channels) client.channels.add(channel);
      queueMicrotask(() => {
        for (const { status } of client.listeners) status?.({ category: 'PNConnectedCategory' });
      });
    },
    unsubscribe: (channels) => {
      for (const channel of channels) client.channels.delete(channel);
    },
    unsubscribeAll: () => client.channels.clear(),
    stop: () => {
      client.channels.clear();
      client.isStopped = true;
    },
  };
}
