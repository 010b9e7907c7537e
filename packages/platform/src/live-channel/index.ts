import { appState } from '#/platform/src/app-state';
import { buildConfiguration } from '#/platform/src/configuration';
import { network } from '#/platform/src/network';
import type { LiveChannel } from './types';

/** The client listens on by itself after a lost connection, but not after an answer that it takes for one of these. */
const GIVES_UP = ['PNServerErrorCategory', 'PNBadRequestCategory', 'PNUnknownCategory'];
const PAUSE = 2000;
const TOO_MANY_REQUESTS = 429;

export const liveChannel: LiveChannel = {
  connect: async ({ authKey, subscribeKey, userId }) => {
    const { default: PubNub } = await import('pubnub');
    // `restore`: after a lost connection the client asks for what it missed.
    const client = new PubNub({ ...endpoint(), authKey, subscribeKey, userId, restore: true });
    let pause: ReturnType<typeof setTimeout> | undefined;
    client.addListener({
      status: (status) => {
        const answer = 'statusCode' in status ? status.statusCode : undefined;
        const isRefused = answer !== undefined && answer >= 400 && answer < 500 && answer !== TOO_MANY_REQUESTS;
        const hasGivenUp = status.operation === 'PNSubscribeOperation' && GIVES_UP.includes(String(status.category));
        if (!hasGivenUp || isRefused) return;
        clearTimeout(pause);
        pause = setTimeout(() => client.reconnect(), PAUSE);
      },
    });
    // A phone that changes its network, or comes back to the app, has cut the connection in words that the client takes for
    // its own. It then listens no more, and tells nobody.
    const returns = [
      network.addListener((isConnected) => isConnected && client.reconnect()),
      appState.addListener((state) => state === 'active' && client.reconnect()),
    ];
    return {
      addListener: ({ message, presence, status }) =>
        client.addListener({
          message: (event) => message({ channel: event.channel, message: event.message }),
          presence: ({ channel, action }) => presence?.({ channel, action }),
          status: ({ category }) => status?.({ category: String(category) }),
        }),
      subscribe: (channels) => client.subscribe({ channels, withPresence: true }),
      unsubscribe: (channels) => client.unsubscribe({ channels }),
      unsubscribeAll: () => client.unsubscribeAll(),
      stop: () => {
        clearTimeout(pause);
        for (const listener of returns) listener.remove();
        client.stop();
      },
    };
  },
};

/** The build may name another address than the vendor's: "http://localhost:4000/live". */
function endpoint(): { ssl: boolean; origin?: string } {
  const [scheme, origin] = buildConfiguration.ZELK_LIVE_ORIGIN?.split('://') ?? [];
  return { ssl: scheme !== 'http', ...(origin && { origin }) };
}
