import { PartnerType } from '#/wire/src/editions';
import type { PageLook } from '../page';

export interface AccountEdition extends PageLook {
  /** Goes into the tokens: the app learns the member's partner from it. */
  clientId: string;
}

/** By the word in the address. */
export const accountEditions: Record<string, AccountEdition> = {
  redurivore: { name: 'Zelk', clientId: 'drelm_app', accent: '#146BCE', ink: '#00406B', ground: '#F3F8FD' },
  pravel: { name: 'Pravel', clientId: PartnerType.PRAVEL, accent: '#C6002B', ink: '#191919', ground: '#F6F3EF' },
  'orvane-cresh': {
    name: 'Orvane Cresh',
    clientId: PartnerType.ORVANE_CRESH,
    accent: '#0057B8',
    ink: '#080808',
    ground: '#F4F6F8',
  },
  wendril: { name: 'Wendril', clientId: PartnerType.WENDRIL, accent: '#0071BD', ink: '#023264', ground: '#F1F6F8' },
};
