import type { Routes } from '#/services/src/routes';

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
  [Routes.TreatmentWelcomeScreen]: { chatId: string; chatStage: string };
  [Routes.TreatmentPlanNavigation]: Partial<Answered> & {
    chiefCaseId?: string;
    symptomCode?: string;
    chatId?: string;
    treatmentType?: string;
    showTreatmentPreferences?: boolean;
  };
}
