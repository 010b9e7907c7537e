import { appointmentCheckInHandler } from './appointment-check-in-handler';
import { chatQuestionnaireHandler } from './chat-questionnaire-handler';
import { measurementHandler } from './measurement-handler';
import {
  inAppNavigationHandler,
  primaryCareHandler,
  redirectChatHandler,
  urgentCareHandler,
} from './navigation-handlers';
import { bhAssessmentHandler, bhRefillHandler, questionnaireHandler } from './questionnaire-handlers';
import type { ReferralHandler } from './referral-handler';
import { scheduleAppointmentHandler } from './schedule-appointment-handler';
import { scheduleWellnessVisitHandler } from './schedule-wellness-visit-handler';
import { startLiveVisitHandler } from './start-live-visit-handler';

/** One for each type of action. */
export const ReferralHandlers: ReferralHandler[] = [
  bhRefillHandler,
  bhAssessmentHandler,
  primaryCareHandler,
  urgentCareHandler,
  scheduleAppointmentHandler,
  appointmentCheckInHandler,
  questionnaireHandler,
  redirectChatHandler,
  measurementHandler,
  startLiveVisitHandler,
  scheduleWellnessVisitHandler,
  chatQuestionnaireHandler,
  inAppNavigationHandler,
];
