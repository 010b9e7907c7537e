import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import type { ChatStartRecord } from '#/wire/src/chat';
import type { ModalPageData } from '#/wire/src/messages/chat-content-modal';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

interface VisitParams {
  /** The primary-care chat that the visit belongs to. */
  chatId: string;
  /** Of the booked visit, in seconds since 1970. */
  startTime?: number;
  /**
   * With the start time of what was booked, with {requested_live_visit: true} once the visit has been started, or with
   * nothing when it was cancelled. The screen closes itself.
   */
  onDone?: (result?: unknown) => void;
  /** The member left things as they are. */
  onCancel?: () => void;
}

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.ScheduleAppointment]: VisitParams;
    [Routes.AppointmentInfo]: VisitParams;
    [Routes.PcWaitingRoom]: ModalPageData & {
      chatId?: string;
      chat?: ChatStartRecord;
      /** With the booked visit's start time, or {requested_live_visit: true}. */
      onDone: (value: unknown) => void;
    };
  }
}

const ScheduleAppointment = lazyScreen(async () => (await import('./schedule-appointment')).ScheduleAppointment);
const AppointmentInfo = lazyScreen(async () => (await import('./appointment-info')).AppointmentInfo);
const PcWaitingRoom = lazyScreen(async () => (await import('./pc-waiting-room')).PcWaitingRoom);

/** The scheduler of primary care. */
export const primaryCareScreens: ScreenRegistration[] = [
  { name: Routes.ScheduleAppointment, component: ScheduleAppointment },
  { name: Routes.AppointmentInfo, component: AppointmentInfo },
  { name: Routes.PcWaitingRoom, component: PcWaitingRoom },
];
