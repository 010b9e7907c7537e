import { getGeoLocation } from '#/utils/src/locale/get-geo-location';
import { createLogger } from '#/utils/src/logging/create-logger';
import { UNIT_SYSTEM_IMPERIAL, UNIT_SYSTEM_METRIC } from '#/utils/src/units/units-map';
import type { UnitSystem } from '#/wire/src/users';
import { getUnitSystemByLocale } from './get-unit-system-by-locale';

const log = createLogger('app/src/utils/units/get-unit-system-by-location');

export async function getUnitSystemByLocation(locale: string | undefined): Promise<UnitSystem> {
  try {
    const location = await getGeoLocation();
    return location?.country === 'US' ? UNIT_SYSTEM_IMPERIAL : UNIT_SYSTEM_METRIC;
  } catch (error) {
    log.error('error fetching geo location', error);
    return getUnitSystemByLocale(locale);
  }
}
