import type { UrlHandler } from '../../app-url-controller';
import { accountCreateLoggedOutHandler } from '../account-create-handlers';
import { chatLinkLoggedOutHandler } from '../chat-link-logged-out-handler';

export const loggedOutUrlHandlers: UrlHandler[] = [accountCreateLoggedOutHandler, chatLinkLoggedOutHandler];
