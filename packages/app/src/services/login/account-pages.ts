import { ofEdition } from '#/utils/src/editions/of-edition';
import type { PartnerType } from '#/wire/src/editions';

/** Where an edition stands in the account web app, in which members sign up and log in. */
interface AccountPages {
  /** The first part of its pages' paths. */
  slug: string;
  /** The same in links to the app. */
  linkSlug: string;
  /** What such links do: end a login that an e-mail has begun, or open one of the pages. */
  links: 'end-login' | 'open-page' | 'none';
}

const accountPages: Record<PartnerType, AccountPages> = {
  zelk: { slug: 'redurivore', linkSlug: 'redurivore', links: 'open-page' },
  pravel: { slug: 'pravel', linkSlug: 'pravel', links: 'end-login' },
  orvane_cresh: { slug: 'orvane-cresh', linkSlug: 'orvane-cresh', links: 'none' },
  wendril: { slug: 'wendril', linkSlug: 'wdx', links: 'open-page' },
};

export const getAccountPages = (): AccountPages => ofEdition(accountPages);
