import type { ComponentType } from 'react';
import type { ScreenComponent } from '#/navigation/src/screen-entry';
import { isNotFetched, untilFetched } from '#/utils/src/async/until-fetched';
import { LazyLoadScreenProxy } from './lazy-load-screen-proxy';
import { SlowScreen } from './slow-screen';
import { WaitingForConnection } from './waiting-for-connection';

/** Loads a screen when it is first shown: `lazyScreen(async () => (await import('…/offer-screen')).OfferScreen)`. */
export function lazyScreen(
  load: () => Promise<ComponentType<object>>,
): ScreenComponent & { preload(): Promise<unknown> } {
  const loader = async () => {
    try {
      return { default: await load() };
    } catch (error) {
      if (!isNotFetched(error)) throw error;
      // Drawing nothing, the screen would lie invisibly over the one below and take every tap.
      const keepAsking = async () => ({ default: await untilFetched(load) });
      return { default: LazyLoadScreenProxy(keepAsking, {}, WaitingForConnection) };
    }
  };
  return LazyLoadScreenProxy<object>(loader, {}, SlowScreen);
}
