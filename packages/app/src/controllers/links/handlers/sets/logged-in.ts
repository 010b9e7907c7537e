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
  launchRenewRxInHandler,
  mentalHealthInHandler,
  ongoingCareInHandler,
  primaryCareInHandler,
  renewRxInHandler,
  urgentCareInHandler,
} from '../care-handlers';
import { launchChatInHandler, openIrrInHandler } from '../chat-handlers';
import { betweenVisitsIntakeInHandler, intakeCreateInHandler, searchInHandler } from '../intake-handlers';
import { knowledgeAgentPopupInHandler } from '../knowledge-agent-handler';
import { landingPageInHandler } from '../landing-page-handler';
import { checkoutInHandler, membershipActionInHandler, paymentScreenInHandler } from '../payment-handlers';
import { startPreshareInHandler } from '../start-preshare-handler';
import { tabInHandler } from '../tab-handler';
import { appointmentInfoInHandler, joinAppointmentInHandler, scheduleAppointmentInHandler } from '../visit-handlers';

/** The order counts: where several accept one link, the screen of a later one opens over that of an earlier one. */
export const loggedInUrlHandlers: UrlHandler[] = [
  searchInHandler,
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
  checkoutInHandler,
  membershipActionInHandler,
  addChildInHandler,
  commonCareInHandler,
  treatmentPlanInHandler,
  launchRenewRxInHandler,
  paymentScreenInHandler,
  ongoingCareInHandler,
  healthProfileInHandler,
  scheduleAppointmentInHandler,
  appointmentInfoInHandler,
  joinAppointmentInHandler,
  urgentCareInHandler,
  renewRxInHandler,
  mentalHealthInHandler,
  edInHandler,
  sourceTrackingInHandler,
  primaryCareInHandler,
  intakeCreateInHandler,
  betweenVisitsIntakeInHandler,
  knowledgeAgentPopupInHandler,
];
