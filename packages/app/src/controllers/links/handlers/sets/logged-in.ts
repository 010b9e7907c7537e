import type { UrlHandler } from '../../app-url-controller';
import { accountCreateInHandler } from '../account-create-handlers';
import {
  commonCareInHandler,
  edInHandler,
  mentalHealthInHandler,
  ongoingCareInHandler,
  primaryCareInHandler,
  urgentCareInHandler,
} from '../care-handlers';
import { launchChatInHandler, openIrrInHandler } from '../chat-handlers';
import { landingPageInHandler } from '../landing-page-handler';
import { startPreshareInHandler } from '../start-preshare-handler';
import { tabInHandler } from '../tab-handler';

/** The order counts: where several accept one link, the screen of a later one opens over that of an earlier one. */
export const loggedInUrlHandlers: UrlHandler[] = [
  accountCreateInHandler,
  tabInHandler,
  launchChatInHandler,
  startPreshareInHandler,
  openIrrInHandler,
  landingPageInHandler,
  commonCareInHandler,
  ongoingCareInHandler,
  urgentCareInHandler,
  mentalHealthInHandler,
  edInHandler,
  primaryCareInHandler,
];
