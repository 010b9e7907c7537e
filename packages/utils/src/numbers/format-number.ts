import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

/** A whole number as the member's language groups its digits: "1,500". */
export function formatNumber(value: number): string {
  return Math.round(value).toLocaleString(Container.getInstance(Ids.Content).locale);
}
