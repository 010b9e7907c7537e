import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { parseDate } from './parse-date';

/** The backend's form. Its apostrophes are really written: 2024-01-05'T'13:45:10.123000 */
export const TIMESTAMP_FORMAT_STRING = "YYYY-MM-DD'T'HH:mm:ss.SSSSSS";

/** The date in UTC. */
export function timestamp(date: Date): string {
  const text = date.toISOString();
  return `${text.slice(0, 10)}'T'${text.slice(11, 23)}000`;
}

export function formatNow(): string {
  return timestamp(new Date());
}

/** Reads a timestamp as local time, which is how birth dates are written; an unreadable one is reported and absent. */
export function dateFromString(text: string | null | undefined): Date | undefined {
  const date = parseDate(text);
  if (!date) {
    // Dates are also read before the services are registered.
    Container.getInstance(Ids.ChatExternals)?.notifyException({
      errorClass: 'InvalidDate',
      errorMessage: 'Failed to retrieve date from string',
      context: 'timestamp',
    });
  }
  return date;
}
