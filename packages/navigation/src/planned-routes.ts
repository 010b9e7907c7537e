import type { Routes } from '#/services/src/routes';
import type { ChatStartRecord } from '#/wire/src/chat';
import type { ModalPageData } from '#/wire/src/messages/chat-content-modal';

interface Answered {
  onDone: (result?: unknown) => void;
  onCancel: (reason?: unknown) => void;
}

/**
 * Routes that the app asks for but has no screen for yet, with what today's callers pass. A request for one is reported
 * and opens nothing. Its screen can't be registered until the line has moved to the feature's own `RouteParams`.
 */
export interface PlannedRouteParams {
  [Routes.AssessmentRejectedScreen]: Answered & { enableAssessment: boolean; webflowName?: string };
  [Routes.PcWaitingRoom]: ModalPageData & {
    chatId?: string;
    chat?: ChatStartRecord;
    /** With the booked visit's start time, or {requested_live_visit: true}. */
    onDone: (value: unknown) => void;
    onCancel?: () => void;
  };
  [Routes.ScheduleAppointment]: Answered & { chatId: string; startTime?: number };
  [Routes.Subscription]: undefined;
  [Routes.TreatmentWelcomeScreen]: { chatId: string; chatStage: string };
  [Routes.TreatmentPlanNavigation]: Partial<Answered> & {
    chiefCaseId?: string;
    symptomCode?: string;
    chatId?: string;
    treatmentType?: string;
    showTreatmentPreferences?: boolean;
  };
}
