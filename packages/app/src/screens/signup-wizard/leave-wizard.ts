import { leaveOwnRoute } from '#/navigation/src/leave-own-route';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';

/** Closes all the prompts, whatever lies over them by now. */
export function leaveWizard(): void {
  leaveOwnRoute(NavService.getState()?.routes.find(({ name }) => name === Routes.SignupLoginWizard)?.key);
}
