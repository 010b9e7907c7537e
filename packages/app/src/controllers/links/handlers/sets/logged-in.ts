import type { UrlHandler } from '../../app-url-controller';

export const loggedInUrlHandlers: UrlHandler[] = [];
