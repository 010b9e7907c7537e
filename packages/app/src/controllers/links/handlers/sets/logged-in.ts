import type { UrlHandler } from '../../app-url-controller';
import { accountCreateInHandler } from '../account-create-handlers';
import { questionnaireInHandler, treatmentPlanInHandler, webflowInHandler } from '../assessment-handlers';
import {
  addChildInHandler,
  covidInHandler,
  requestAppRateInHandler,
  shareZelkInHandler,
  sourceTrackingInHandler,
} from '../campaign-handlers';
import {
  commonCareInHandler,
  edInHandler,
  healthProfileInHandler,
  mentalHealthInHandler,
  ongoingCareInHandler,
  primaryCareInHandler,
  urgentCareInHandler,
} from '../care-handlers';
import { launchChatInHandler, openIrrInHandler } from '../chat-handlers';
import { knowledgeAgentPopupInHandler } from '../knowledge-agent-handler';
import { landingPageInHandler } from '../landing-page-handler';
import { startPreshareInHandler } from '../start-preshare-handler';
import { tabInHandler } from '../tab-handler';

/** The order counts: where several accept one link, the screen of a later one opens over that of an earlier one. */
export const loggedInUrlHandlers: UrlHandler[] = [
  covidInHandler,
  accountCreateInHandler,
  tabInHandler,
  launchChatInHandler,
  startPreshareInHandler,
  openIrrInHandler,
  webflowInHandler,
  questionnaireInHandler,
  shareZelkInHandler,
  requestAppRateInHandler,
  landingPageInHandler,
  addChildInHandler,
  commonCareInHandler,
  treatmentPlanInHandler,
  ongoingCareInHandler,
  healthProfileInHandler,
  urgentCareInHandler,
  mentalHealthInHandler,
  edInHandler,
  sourceTrackingInHandler,
  primaryCareInHandler,
  knowledgeAgentPopupInHandler,
];
