import type { UrlHandler } from '../../app-url-controller';
import { accountCreateInHandler } from '../account-create-handlers';

export const loggedInUrlHandlers: UrlHandler[] = [accountCreateInHandler];
