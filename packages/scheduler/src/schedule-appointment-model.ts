import { action, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { api } from '#/drelmpy-http-api-client/src/api';
import { getStatus } from '#/http-client/src/get-status';
import { makeOnce } from '#/http-client/src/make-once';
import { getClientV1Api } from '#/salesforce-service/src/api-objects';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { NewestRun } from '#/utils/src/async/newest-run';
import { serviceNow } from '#/utils/src/dates/service-time';
import { Emitter, EVENT_VISITS_CHANGED } from '#/utils/src/events/events';
import { createLogger } from '#/utils/src/logging/create-logger';
import { areFreeTimesNew, getVisitTime, readVisitStart } from '#/utils/src/visits/visit-time';
import type { CaseTimeslot, CaseTimeslots } from '#/wire/src/visits';
import { type Day, findDay, toDayList } from './day-list';
import { trackVisitPress } from './visit-popups';

const log = createLogger('scheduler/src/schedule-appointment-model');

export const ProviderTab = {
  YourProvider: 'your_provider',
  OtherProviders: 'other_providers',
  NoProviders: 'no_providers',
} as const;
export type ProviderTab = (typeof ProviderTab)[keyof typeof ProviderTab];

/** The days of one tab, and the one whose times are shown. */
interface Calendar {
  days: Day[];
  shownDay: number;
}

type FreeTimes = CaseTimeslots & { readAt: number };

type Outcome = 'booked' | 'taken' | 'failed';

/** Free time for the chat's case, or else for the member's primary-care case, and the choice among it. */
export class ScheduleAppointmentModel {
  status: 'loading' | 'loaded' | 'failed' = 'loading';
  /** Without one, the care team's times stand in one list. */
  pcpName: string | undefined = undefined;
  tab: Exclude<ProviderTab, 'no_providers'> = ProviderTab.YourProvider;
  selected: CaseTimeslot | undefined = undefined;
  private calendars: Record<ScheduleAppointmentModel['tab'], Calendar> = noCalendars();
  private free: FreeTimes = { readAt: 0 };
  private readonly loads = new NewestRun();

  /** `bookedTime`, in seconds, is that of a visit that is being moved. */
  constructor(
    private readonly chatId: string,
    readonly bookedTime?: number,
  ) {
    makeObservable<ScheduleAppointmentModel, 'calendars' | 'take'>(this, {
      status: observable,
      pcpName: observable,
      tab: observable,
      selected: observableRef,
      calendars: observableRef,
      changeTab: action,
      showDay: action,
      select: action,
      take: action,
    });
  }

  get calendar(): Calendar {
    return this.calendars[this.pcpName ? this.tab : ProviderTab.OtherProviders];
  }

  get hasTimes(): boolean {
    const { your_provider, other_providers } = this.calendars;
    return other_providers.days.length > 0 || (!!this.pcpName && your_provider.days.length > 0);
  }

  load(): Promise<void> {
    runInAction(() => {
      this.status = 'loading';
      this.calendars = noCalendars();
      this.selected = this.booked();
    });
    return this.read();
  }

  /** Somebody turns to the free times, which may have been open for a while. They stay where they can't be read again. */
  async refresh(): Promise<void> {
    if (this.status !== 'loaded' || areFreeTimesNew(this.free.readAt, serviceNow())) return;
    this.take(this.free);
    await (this.hasTimes ? this.read() : this.load());
  }

  private async read(): Promise<void> {
    const isNewest = this.loads.start();
    try {
      const caseId = await getCaseId(this.chatId);
      if (!caseId) log.error('No caseId in getPatientTimeSlots', undefined, { chatId: this.chatId });
      const free = caseId ? (await getClientV1Api().getPatientCaseTimeslots(caseId)).data : {};
      if (isNewest()) this.take({ ...free, readAt: serviceNow() });
    } catch (error) {
      log.error('The free times of a case were not read', error);
      if (isNewest() && this.status === 'loading') runInAction(() => (this.status = 'failed'));
    }
  }

  /** Leaves out what has passed. The day and the time stay chosen if they are still there. */
  private take(free: FreeTimes): void {
    const now = new Date(serviceNow());
    // The time that the visit has already is among the free ones.
    const toDays = (times: CaseTimeslot[] = []) =>
      toDayList(
        times.filter(({ startTime }) => getVisitTime(readVisitStart(startTime), now.getTime()) !== 'passed'),
        now,
      );
    const { pcp, ctm } = free.slots ?? {};
    const { your_provider, other_providers } = this.calendars;
    this.free = free;
    this.status = 'loaded';
    this.pcpName = free.pcpName || undefined;
    this.calendars = {
      your_provider: this.toCalendar(toDays(pcp), your_provider),
      other_providers: this.toCalendar(toDays(ctm), other_providers),
    };
    const { days, shownDay } = this.calendar;
    const chosen = this.selected?.startTime;
    // Another clinician may have this time now.
    const again = days[shownDay]?.slots.find(({ startTime }) => startTime === chosen);
    this.selected = chosen === this.bookedTime ? this.booked() : again;
  }

  /** A time that is no longer shown is no longer chosen: nobody books what they don't see. */
  changeTab(tab: ScheduleAppointmentModel['tab']): void {
    if (tab !== this.tab) this.selected = undefined;
    this.tab = tab;
  }

  showDay(shownDay: number): void {
    if (!this.calendar.days[shownDay]?.slots.length) trackVisitPress('SCHEDULER_NO_AVAILABLE_HOURS');
    if (shownDay !== this.calendar.shownDay) this.selected = undefined;
    const tab = this.pcpName ? this.tab : ProviderTab.OtherProviders;
    this.calendars = { ...this.calendars, [tab]: { ...this.calendar, shownDay } };
  }

  select(slot: CaseTimeslot): void {
    this.selected = slot;
  }

  async confirm(selected: CaseTimeslot): Promise<Outcome> {
    try {
      const caseId = await getCaseId(this.chatId);
      if (!caseId) throw new Error('The member has no primary-care case');
      await makeOnce<unknown>(
        { caseId, selected },
        () => getClientV1Api().postPatientCaseAppointment(caseId, selected),
        () => this.findBooked(selected),
      );
      Emitter.emit(EVENT_VISITS_CHANGED);
      return 'booked';
    } catch (error) {
      log.error('A visit was not booked', error);
      return getStatus(error) === 409 ? 'taken' : 'failed';
    }
  }

  dispose(): void {
    this.loads.drop();
  }

  private async findBooked({ startTime }: CaseTimeslot): Promise<unknown> {
    const { appointment } = await api.getAppointment(this.chatId);
    return Number(appointment?.startTime) === startTime ? appointment : undefined;
  }

  /** Stays on the day that is shown, or opens on the booked visit's, if it has free time, and else on the first that has. */
  private toCalendar(days: Day[], shown: Calendar): Calendar {
    const time = shown.days[shown.shownDay]?.slots[0]?.startTime ?? this.bookedTime;
    const index = time ? findDay(days, time) : -1;
    return { days, shownDay: days[index]?.slots.length ? index : days.findIndex(({ slots }) => slots.length > 0) };
  }

  /** The service knows whose visit it is. */
  private booked(): CaseTimeslot | undefined {
    const isPassed = getVisitTime(readVisitStart(this.bookedTime), serviceNow()) === 'passed';
    return this.bookedTime && !isPassed ? { startTime: this.bookedTime, resourceId: 'Default' } : undefined;
  }
}

/** Without a start time, the backend clears the chat's visit. */
export async function cancelVisit(chatId: string): Promise<boolean> {
  try {
    // Where only the answer was lost, the chat has no visit by now.
    await makeOnce<unknown>(
      { cancelled: chatId },
      () => api.selectAppointment(chatId),
      async () => !(await api.getAppointment(chatId)).appointment?.startTime || undefined,
    );
    Emitter.emit(EVENT_VISITS_CHANGED);
    return true;
  } catch (error) {
    log.error('A visit was not cancelled', error);
    return false;
  }
}

/** A visit belongs to the chat that it was asked for in, which may be about a child. */
async function getCaseId(chatId: string): Promise<string | undefined> {
  const provider = Container.getInstance(Ids.HomeButtonsProvider);
  return provider.getVisitOfChat(chatId).caseId ?? provider.getPrimaryCareCaseId();
}

function noCalendars(): Record<ScheduleAppointmentModel['tab'], Calendar> {
  return { your_provider: { days: [], shownDay: -1 }, other_providers: { days: [], shownDay: -1 } };
}
