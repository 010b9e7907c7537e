/*
 * Hands a laboratory's phone number or place to another app by building an address for it and
 * opening that. Callers get no result: open doesn't wait, and a failure ends as a warning in the
 * log.
 */
import { device } from '#/platform/src/device';
import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { ProviderLocation } from './lab-queries';

const log = createLogger('care-plan/src/lab-search/lab-links');

export function makeCall(phone: string): void {
  open(`${device.os === 'ios' ? 'telprompt:' : 'tel:'}${phone}`);
}

export function openMaps(lab: ProviderLocation): void {
  const { name, address } = lab;
  // The whole query is encoded, so "Lab A, 1 Main St" becomes "Lab%20A%2C%201%20Main%20St".
  const query = encodeURIComponent(`${name}, ${address.line1}, ${address.city}`);
  // A browser has no map app.
  const page = Container.getInstance(Ids.Content).getString('browser.maps.search.url.prefix', undefined, { query });
  // A missing or empty page text makes the web use the map address too.
  open(device.os === 'web' && page ? page : toDirections(lab));
}

/** Signs that mean something in an address would cut the name short. */
export function toDirections({ name, address }: ProviderLocation, os = device.os): string {
  const { latitude, longitude } = address.coordinates ?? {};
  const place = name.replace(/[%&#+?]/g, encodeURIComponent);
  return os === 'ios' ? `maps:0,0?q=${place}@${latitude},${longitude}` : `geo:0,0?q=${latitude},${longitude}(${place})`;
}

function open(address: string): void {
  links.openURL(address).catch((error) => log.warn('No app opened the address of a laboratory', error));
}
