import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { dayjs } from '#/utils/src/dates/dayjs';
import { timeZoneName } from '#/utils/src/dates/time-zone-name';
import { getLang } from '#/utils/src/locale/get-lang';
import { useVisitTime } from '#/utils/src/visits/use-visit-time';
import { describeVisitTime, readVisitStart } from '#/utils/src/visits/visit-time';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

/** `startTime` is in seconds since 1970. */
export function ScheduledAppointmentTitle({ startTime = 0 }: { startTime?: number }) {
  const start = readVisitStart(startTime);
  const time = useVisitTime(start);
  if (!start) return null;
  const scheduledFor = Container.getInstance(Ids.Content).getString(
    'scheduler.appointment.banner.text',
    'Visit scheduled for',
  );
  return (
    <Text typo={Typography.WebLabel} color={Color.TextGeneral} numberOfLines={4}>
      {time === 'ahead' ? `${scheduledFor}${formatStartTime(startTime)}` : describeVisitTime(start, time)}
    </Text>
  );
}

function formatStartTime(seconds: number): string {
  const language = getLang(Container.getInstance(Ids.Content).locale);
  const start = dayjs.unix(seconds).locale(language);
  return ` ${start.format('ddd MMM D, h:mma')} ${timeZoneName(start.toDate())} `;
}
