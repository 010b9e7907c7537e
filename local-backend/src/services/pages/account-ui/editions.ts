import { type EditionName, PartnerType } from '#/wire/src/editions';
import { looks, type PageLook } from '../looks';

export interface AccountEdition extends PageLook {
  /** Goes into the tokens: the app learns the member's partner from it. */
  clientId: string;
}

const wendril: AccountEdition = { ...looks.wendril, clientId: PartnerType.WENDRIL };

/** By the word in the address. */
export const accountEditions: Record<string, AccountEdition> = {
  redurivore: { ...looks.zelk, clientId: 'drelm_app' },
  pravel: { ...looks.pravel, clientId: PartnerType.PRAVEL },
  'orvane-cresh': { ...looks['orvane-cresh'], clientId: PartnerType.ORVANE_CRESH },
  wendril,
  // Its links to the app say so.
  wdx: wendril,
} satisfies Record<Exclude<EditionName, 'zelk'> | 'redurivore' | 'wdx', AccountEdition>;

/** For e-mails whose sender knows of no edition: that of the app which was started with this backend. */
export function startedSlug(): string {
  const { EDITION = '' } = process.env;
  return EDITION in accountEditions ? EDITION : 'redurivore';
}
