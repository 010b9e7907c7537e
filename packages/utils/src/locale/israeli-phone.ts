import { device } from '#/platform/src/device';
import { getGeoLocation } from './get-geo-location';

/** Nothing in the app calls it yet. */
export async function israeliPhone(): Promise<boolean> {
  const geo = await getGeoLocation();
  return geo?.country === 'IL' || device.locale.includes('he');
}
