import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getLang } from '../locale/get-lang';
import { LanguageCode } from '../locale/locales';
import { getCheckInTimeFrame } from './check-in-time-frame';
import { getDateFormat } from './date-format';
import { dayjs } from './dayjs';
import { serviceNow } from './service-time';

/** A date as lists of chats show it: the nearer, the vaguer. Services date messages, so their clock counts. */
export function displayDateWithText(date: Date, languageCode: string, now: Date = new Date(serviceNow())): string {
  const content = Container.getInstance(Ids.Content);
  const minutesAgo = dayjs(now).diff(date, 'minute');
  if (minutesAgo < Math.floor(getCheckInTimeFrame() / 60_000))
    return content.getString('tab.chats.timestamp.now', 'Now');
  const days = dayjs(now).startOf('day').diff(dayjs(date).startOf('day'), 'day');
  if (days === 0) return content.getString('common.today', 'Today');
  if (days === 1) return content.getString('common.yesterday', '');
  if (days <= 14) return content.getString('tab.chats.timestamp.days', '', { days });
  const dayOfMonth = dayAndMonth(languageCode);
  const isThisYear = dayjs(date).isAfter(dayjs(now).startOf('year'));
  return dayjs(date).format(isThisYear ? `ddd ${dayOfMonth}, h:mm A` : `${dayOfMonth}, YYYY`);
}

/** By the content's language's own pattern, unless another is given. */
export function formatDate(date: Date, pattern?: string): string {
  const { locale } = Container.getInstance(Ids.Content);
  return dayjs(date)
    .locale(getLang(locale))
    .format(pattern ?? getDateFormat(locale));
}

/** A date as labels show it, with its time: "TODAY, 4:30 PM". */
export function displayDateForLabels(date: Date, languageCode: string, now: Date = new Date()): string {
  const day = dayjs(date).isSame(now, 'day')
    ? `${Container.getInstance(Ids.Content).getString('common.today', 'Today')}, `
    : dayjs(date).format(`ddd ${dayAndMonth(languageCode)}, `);
  return day.toUpperCase() + dayjs(date).format('h:mm A');
}

const NO_BREAK = '\u00a0';

/** The day and time of a visit that is booked, by the phone's clock: "Tue, Dec 29, 3:30 PM". */
export function displayVisitTime(start: Date): string {
  const language = getLang(Container.getInstance(Ids.Content).locale);
  return dayjs(start)
    .locale(language)
    .format(`ddd, ${dayAndMonth(language)}, h:mm${NO_BREAK}A`);
}

function dayAndMonth(languageCode: string): string {
  return languageCode === LanguageCode.Spanish ? 'D MMM' : 'MMM D';
}
