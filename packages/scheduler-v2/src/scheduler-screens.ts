import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { SchedulerParams } from './scheduler/scheduler-params';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.ScheduleAppointmentV2]: SchedulerParams;
    /** The reason for the visit that was booked on the website. */
    [Routes.ScheduledAppointmentOnWeb]: { intentId?: string };
  }
}

const ScheduleAppointmentV2 = lazyScreen(
  async () => (await import('./scheduler/schedule-appointment-screen')).ScheduleAppointmentV2,
);
const ScheduledAppointmentOnWeb = lazyScreen(
  async () => (await import('./booked-on-web/scheduled-appointment-on-web')).ScheduledAppointmentOnWeb,
);

export const schedulerScreens: ScreenRegistration[] = [
  { name: Routes.ScheduleAppointmentV2, component: ScheduleAppointmentV2 },
  { name: Routes.ScheduledAppointmentOnWeb, component: ScheduledAppointmentOnWeb },
];
