/*
 * Tells the member about a booked follow-up visit and offers one button. The start time is read
 * once from the appointment and drives both the sentence and the button's label; the press does
 * the same under either label. The sentence is chosen in steps: no date, already passed, today,
 * tomorrow, then any later day.
 */
import { getAppointmentStartDate, isFollowUpReadyForIntake } from '#/scheduler-v2/src/appointments/appointment-rules';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { dayjs } from '#/utils/src/dates/dayjs';
import { formatDate } from '#/utils/src/dates/display-date';
import { serviceNow } from '#/utils/src/dates/service-time';
import { describeVisitTime, getVisitTime } from '#/utils/src/visits/visit-time';
import type { Appointment } from '#/wire/src/visits';
import { FollowUpContainer } from '../partner-home-tab/follow-up/follow-up-container';

interface FollowUpBannerProps {
  appointment: Appointment;
  onPress: (appointmentId: string) => void;
  /** For analytics, in place of the route's own name. */
  overrideScreenName?: string;
}

/** A follow-up visit that is booked. In the week before it the member can answer the questions for it. */
export function IntakeFollowUpBanner({ appointment, onPress, overrideScreenName }: FollowUpBannerProps) {
  const content = Container.getInstance(Ids.Content);
  const start = getAppointmentStartDate(appointment);
  // The caller's action needs the id, so a visit without one gets no banner.
  if (!appointment?.id) return null;
  const press = () => {
    // A visit without a date is not reported, yet its button still works.
    if (start) {
      void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.LAUNCH_PRE_CHECKIN_SCREEN, {
        overrideScreenName,
      });
    }
    onPress(appointment.id);
  };
  return (
    <FollowUpContainer
      text={describe(start)}
      buttonTitle={
        start && isFollowUpReadyForIntake(start)
          ? content.getString('care.plan.followup.banner.pre.checkin.button.title', 'Pre check-in')
          : content.getString('care.plan.followup.banner.view.button.title', 'View')
      }
      onPress={press}
    />
  );
}

function describe(start: Date | undefined): string {
  const content = Container.getInstance(Ids.Content);
  if (!start) return content.getString('care.plan.intake.followup.banner.undated');
  // Comes before the check for today, so that a visit from earlier today is not announced as still
  // to come.
  if (getVisitTime(start, serviceNow()) === 'passed') return describeVisitTime(start, 'passed');
  const date = formatDate(
    start,
    content.getString('care.plan.intake.followup.banner.date', 'dddd, MMMM D [at] h:mm A'),
  );
  // Counted from midnight, because diff cuts off part days. On Monday at 15:00 a visit on Thursday
  // at 9:00 is 3 days and 9 hours from midnight, which gives 3; counted from the present moment it
  // would give 2.
  const days = dayjs(start).diff(dayjs().startOf('day'), 'day');
  const [key, text] = bannerText(start);
  // The fallback ends in the date, as in "You have an appointment scheduled for tomorrow -
  // Tuesday, March 3 at 9:30 AM".
  return content.getString(key, `${text}{{date}}`, { days, date });
}

/**
 * Compares calendar days and not hours: at 23:00 a visit at 1:00 counts as tomorrow. Readiness
 * matters only for later days, where it changes the content key but not the fallback.
 */
function bannerText(start: Date): [key: TextKey, text: string] {
  const plain = 'You have an appointment scheduled for ';
  if (dayjs(start).isSame(dayjs(), 'day')) return ['care.plan.intake.followup.banner.today', `${plain}today - `];
  if (dayjs(start).isSame(dayjs().add(1, 'day'), 'day')) {
    return ['care.plan.intake.followup.banner.tomorrow', `${plain}tomorrow - `];
  }
  const isReady = isFollowUpReadyForIntake(start);
  return [isReady ? 'care.plan.intake.followup.pre.checkin.banner' : 'care.plan.intake.followup.banner', plain];
}
