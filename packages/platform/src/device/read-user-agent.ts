import type { Device } from './types';

type Machine = Pick<Device, 'osName' | 'osVersion' | 'model' | 'manufacturer' | 'isTablet'>;

/** The more particular first: a phone with Android also says that it runs Linux, and an iPad that it is like a Mac. */
const SYSTEMS: Array<[name: string, version: RegExp]> = [
  ['iOS', /\b(?:iPhone|iPad|iPod).*? OS ([\d_]+)/],
  ['Android', /\bAndroid ?([\d.]*)/],
  ['Windows', /\bWindows NT ([\d.]+)/],
  ['Mac OS', /\bMac OS X ?([\d._]*)/],
  ['Chromium OS', /\bCrOS \S+ ([\d.]+)/],
  ['Linux', /\bLinux\b()/],
];

/** What a browser says about the machine that it runs on, and about how many fingers its screen tells apart. */
export function readUserAgent(userAgent: string, touchPoints = 0): Machine {
  const [osName, version] = SYSTEMS.find(([, version]) => version.test(userAgent)) ?? ['', /$/];
  const osVersion = version.exec(userAgent)?.[1]?.replaceAll('_', '.') ?? '';
  const named = /\b(iPhone|iPad|iPod|Macintosh)\b/.exec(userAgent)?.[1];
  // An iPad passes for a Mac, none of which has such a screen.
  const ofApple = named === 'Macintosh' && touchPoints > 2 ? 'iPad' : named;
  const ofAndroid = /\bAndroid [^;)]*; ([^;)]+?)(?: Build\/[^;)]*)?\)/.exec(userAgent)?.[1];
  return {
    osName,
    // Its tenth version, and all later ones, call themselves so.
    osVersion: osName === 'Windows' ? osVersion.replace(/\.0$/, '') : osVersion,
    model: ofApple ?? ofAndroid ?? '',
    manufacturer: ofApple ? 'Apple' : '',
    isTablet: ofApple === 'iPad' || (osName === 'Android' && !/\bMobile\b/.test(userAgent)),
  };
}
