import { leaveOwnRoute } from '#/navigation/src/leave-own-route';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';

/** Closes all the prompts, whatever lies over them by now. */
export function leaveWizard(): void {
  leaveOwnRoute(getWizardKey());
}

/** Each time the wizard is opened it gets another key. */
export function getWizardKey(): string | undefined {
  return NavService.getState()?.routes.find(({ name }) => name === Routes.SignupLoginWizard)?.key;
}
