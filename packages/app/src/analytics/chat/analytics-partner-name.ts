import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { PartnerType } from '#/wire/src/editions';

const log = createLogger('app/src/analytics/chat/analytics-partner-name');

const NAMES = {
  [PartnerType.Zelk]: 'ReduRivore',
  [PartnerType.PRAVEL]: 'Pravel',
  [PartnerType.ORVANE_CRESH]: 'OrvaneCresh',
  [PartnerType.WENDRIL]: 'Wendril',
};

/** The edition as dashboards call it. */
export function analyticsPartnerName(): string | undefined {
  const edition = Container.getInstance(Ids.Vezodadev).getPartnerType();
  if (edition) return NAMES[edition];
  log.error(`missing analytics mapping for partner: ${edition}`);
  return edition;
}
