import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';

/** Resolves with what the scheduler reports, the chosen time as a rule. Rejects when the member abandons it. */
export function launchScheduler(chatId: string, startTime?: number): Promise<unknown> {
  return launchScreen<unknown>(
    ({ resolve, reject }) =>
      NavService.navigate(Routes.ScheduleAppointment, {
        chatId,
        startTime,
        onDone: resolve,
        onCancel: () => reject(undefined),
      }),
    'canceled scheduler',
  );
}
