import type { ComponentType } from 'react';
import type { ScreenComponent } from '#/navigation/src/screen-entry';
import { untilFetched } from '#/utils/src/async/until-fetched';
import { LazyLoadScreenProxy } from './lazy-load-screen-proxy';

/** Loads a screen when it is first shown: `lazyScreen(async () => (await import('…/offer-screen')).OfferScreen)`. */
export function lazyScreen(load: () => Promise<ComponentType<object>>): ScreenComponent {
  return LazyLoadScreenProxy(async () => ({ default: await untilFetched(load) }));
}
