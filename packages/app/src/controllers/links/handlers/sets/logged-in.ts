import type { UrlHandler } from '../../app-url-controller';
import { accountCreateInHandler } from '../account-create-handlers';
import { landingPageInHandler } from '../landing-page-handler';

export const loggedInUrlHandlers: UrlHandler[] = [landingPageInHandler, accountCreateInHandler];
