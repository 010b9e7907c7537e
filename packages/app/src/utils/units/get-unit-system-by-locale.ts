import { UNIT_SYSTEM_IMPERIAL, UNIT_SYSTEM_METRIC } from '#/utils/src/units/units-map';
import type { UnitSystem } from '#/wire/src/users';

export function getUnitSystemByLocale(locale: string | undefined): UnitSystem {
  return locale === 'en-US' ? UNIT_SYSTEM_IMPERIAL : UNIT_SYSTEM_METRIC;
}
