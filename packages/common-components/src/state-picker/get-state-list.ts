import { GeoLabel } from '#/utils/src/locale/geo-label';
import { getGeoLocation } from '#/utils/src/locale/get-geo-location';
import { BR_STATES, type StateOption, US_STATES } from '#/wire/src/states';

/** The states of the country that the phone is in; those of the US where that isn't known. */
export async function getStateList(): Promise<readonly StateOption[]> {
  return (await getGeoLocation())?.country === GeoLabel.BR ? BR_STATES : US_STATES;
}
