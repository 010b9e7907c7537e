import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '../configuration/configuration';

/** With the country's code. */
export function getSupportPhone(): string {
  const number = configuration.get('ZELK_SUPPORT_PHONE') ?? '';
  return Container.getInstance(Ids.Content).getString('scheduler.screen.no.free.dates.try.again.phone', number);
}
