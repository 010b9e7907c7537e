import { action, computed, makeObservable, observableRef } from 'mobx';
import { dayjs } from '#/utils/src/dates/dayjs';
import { serviceNow } from '#/utils/src/dates/service-time';
import type { Bundle, Schedule, Slot } from '#/wire/src/visits';
import { hasAssignedProvider } from '../appointments/appointment-rules';
import {
  type Day,
  type DaySelection,
  findNextAvailableDay,
  groupBySchedule,
  isOnDemand,
  offeredSlots,
  type ScheduleGroup,
  type SlotSelection,
  schedulesOf,
  schedulesSpeaking,
  toDays,
} from './slot-calendar';

export interface SchedulerFilters {
  /** Locales. */
  language: { default?: string; selected?: string };
}

/** The free time that can be booked, and what the member chooses of it. */
export class FreeTimes {
  data: Bundle<Slot | Schedule> | undefined = undefined;
  filters: SchedulerFilters = { language: {} };
  selectedDay: DaySelection | undefined = undefined;
  selectedDaySlots: ScheduleGroup[] | undefined = undefined;
  selectedSlot: SlotSelection | undefined = undefined;

  /** A visit that is moved can't join the queue. */
  constructor(private readonly visit: { isRescheduling: boolean }) {
    makeObservable(this, {
      data: observableRef,
      filters: observableRef,
      selectedDay: observableRef,
      selectedDaySlots: observableRef,
      selectedSlot: observableRef,
      // Also read while nothing is drawn from them yet.
      schedules: computed({ keepAlive: true }),
      slots: computed({ keepAlive: true }),
      scheduledItems: computed({ keepAlive: true }),
      onDemandSlot: computed,
      update: action,
      selectDay: action,
      selectSlot: action,
    });
  }

  get language(): string | undefined {
    return this.filters.language.selected;
  }

  /** The calendars that the language leaves. */
  get schedules(): Schedule[] {
    return schedulesSpeaking(this.language, this.data);
  }

  get slots(): Slot[] {
    const { schedules, language } = this;
    return offeredSlots(this.data, { schedules, language, isRescheduling: this.visit.isRescheduling });
  }

  get scheduledItems(): Day[] {
    const assigned = schedulesOf(this.data).find(hasAssignedProvider);
    return toDays(this.slots, (slots) => groupBySchedule(slots, this.schedules, assigned), new Date(serviceNow()));
  }

  get onDemandSlot(): Slot | undefined {
    return this.slots.find(isOnDemand);
  }

  /** The day with this date if it still has time, else the first one. */
  findDay(date?: string): DaySelection {
    const days = this.scheduledItems;
    const index = Math.max(
      0,
      days.findIndex((day) => day.date === date),
    );
    return { date: days[index]?.date ?? dayOf(serviceNow()), index };
  }

  findNextAvailableDay(scheduleId: string | undefined): DaySelection | undefined {
    return findNextAvailableDay(scheduleId, this.scheduledItems, this.selectedDay);
  }

  /** Takes what is free by now, and leaves out what has passed. The day and the time stay chosen if they are still there. */
  update(data = this.data): void {
    const { selectedDay, selectedSlot: chosen } = this;
    // A new record, so that the days are counted anew in any case.
    this.data = data && { ...data };
    this.selectDay(this.findDay(chosen ? dayOf(chosen.slot.start) : selectedDay?.date));
    if (!chosen) return;
    const { schedule, slots = [] } =
      this.selectedDaySlots?.find((group) => group.schedule?.id === chosen.schedule?.id) ?? {};
    const index = schedule && slots.findIndex(({ start }) => start === chosen.slot.start);
    const slot = slots[index ?? 0];
    this.selectedSlot = slot && { slot, index, schedule };
  }

  selectDay(day: DaySelection): void {
    const { onDemandSlot } = this;
    this.selectedDay = day;
    this.selectedSlot = undefined;
    this.selectedDaySlots = [
      ...(onDemandSlot && day.index === 0 ? [{ slots: [onDemandSlot] }] : []),
      ...(this.scheduledItems[day.index]?.items ?? []),
    ];
  }

  /** A second press takes the choice back. */
  selectSlot(slot: SlotSelection): void {
    const { selectedSlot: former } = this;
    const isSame = !!former && former.index === slot.index && former.schedule?.id === slot.schedule?.id;
    this.selectedSlot = isSame ? undefined : slot;
  }
}

/** As days are named. */
const dayOf = (time: number | string | undefined) => dayjs(time).startOf('day').toISOString();
