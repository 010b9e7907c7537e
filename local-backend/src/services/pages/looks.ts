import type { EditionName } from '#/wire/src/editions';
import type { FontFamily } from '../assets/fonts';

/** An edition's font and colours, with the values of the app's theme. */
export interface PageLook {
  /** The brand's name, at the top. */
  name: string;
  font: FontFamily;
  /** White text on it stays readable. */
  button: string;
  link: string;
  ink: string;
}

/** By the names for EDITION. */
export const looks = {
  zelk: { name: 'Zelk', font: 'Figtree', button: '#006BE6', link: '#006BE6', ink: '#00406B' },
  pravel: { name: 'Pravel', font: 'Figtree', button: '#191919', link: '#C6002B', ink: '#191919' },
  'orvane-cresh': { name: 'Orvane Cresh', font: 'PublicSans', button: '#0057B8', link: '#0057B8', ink: '#080808' },
  wendril: { name: 'Wendril', font: 'HankenGrotesk', button: '#0071BD', link: '#0071BD', ink: '#252528' },
} satisfies Record<EditionName, PageLook>;

/** For pages whose address names no edition: that of the app which was started with this backend. */
export function startedLook(): PageLook {
  return Object.entries(looks).find(([edition]) => edition === process.env.EDITION)?.[1] ?? looks.zelk;
}
