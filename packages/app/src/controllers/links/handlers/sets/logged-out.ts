import type { UrlHandler } from '../../app-url-controller';

export const loggedOutUrlHandlers: UrlHandler[] = [];
