import type { UrlHandler } from '../../app-url-controller';
import { accountCreateLoggedOutHandler } from '../account-create-handlers';
import { chatLinkLoggedOutHandler } from '../chat-link-logged-out-handler';
import { covidLoggedOutHandler } from '../covid-logged-out-handler';

export const loggedOutUrlHandlers: UrlHandler[] = [
  covidLoggedOutHandler,
  accountCreateLoggedOutHandler,
  chatLinkLoggedOutHandler,
];
