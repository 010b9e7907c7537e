import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PartnerType } from '#/wire/src/editions';

/** The running edition's entry. What differs between editions stands in such records, so that a new one has to say it. */
export function ofEdition<Value>(entries: Record<PartnerType, Value>): Value {
  return entries[Container.getInstance(Ids.Vezodadev).getPartnerType() ?? PartnerType.Zelk];
}
