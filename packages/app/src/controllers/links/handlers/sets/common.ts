import type { UrlHandler } from '../../app-url-controller';

/** Answer whether or not somebody is logged in, before the handlers of the phase. */
export const commonUrlHandlers: UrlHandler[] = [];
