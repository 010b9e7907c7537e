import { device } from '#/platform/src/device';
import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';

export interface MapApp {
  type: 'apple' | 'google' | 'waze';
  name: string;
  /** With the placeholder `{{query}}`. */
  url: string;
}

interface Candidate {
  type: MapApp['type'];
  /** Content key and default text. */
  name: [key: TextKey, text: string];
  url: [key: TextKey, text: string];
}

const waze: Candidate = {
  type: 'waze',
  name: ['care.plan.waze.maps.name', 'Waze'],
  url: ['care.plan.waze.maps.url', 'waze://?q={{query}} lab locations'],
};

const ios: Candidate[] = [
  {
    type: 'apple',
    name: ['care.plan.apple.maps.name.ios', 'Maps'],
    url: ['care.plan.apple.maps.url.ios', 'maps:0,0?q={{query}} lab locations'],
  },
  {
    type: 'google',
    name: ['care.plan.google.maps.name.ios', 'Google Maps'],
    url: ['care.plan.google.maps.url.ios', 'comgooglemaps://?q={{query}} lab locations'],
  },
  waze,
];

const android: Candidate[] = [
  {
    type: 'apple',
    name: ['care.plan.apple.maps.name.android', 'Apple Maps'],
    url: ['care.plan.apple.maps.url.android', 'applemaps://?q={{query}} lab locations'],
  },
  {
    type: 'google',
    name: ['care.plan.google.maps.name.android', 'Maps'],
    url: ['care.plan.google.maps.url.android', 'geo:0,0?q={{query}} lab locations'],
  },
  waze,
];

const CANDIDATES: Record<typeof device.os, Candidate[]> = { ios, android, web: [] };

/** The map apps on this phone; none in a browser, whose callers open a map page instead. */
export async function getAvailableMapApps(): Promise<MapApp[]> {
  const content = Container.getInstance(Ids.Content);
  const apps = CANDIDATES[device.os].map(({ type, name, url }) => ({
    type,
    name: content.getString(...name),
    // The caller fills the placeholder, so it has to come back as it was.
    url: content.getString(...url, { query: '{{query}}' }),
  }));
  const canOpen = await Promise.all(apps.map(({ url }) => links.canOpenURL(url).catch(() => false)));
  return apps.filter((_, index) => canOpen[index]);
}
