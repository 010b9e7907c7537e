import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PartnerType } from '#/wire/src/editions';

/** How the edition's icons begin where those of the main edition begin with "zelk". */
const prefixes: Record<PartnerType, string> = {
  zelk: '$&',
  pravel: '$&2',
  orvane_cresh: 'orvaneCresh',
  wendril: 'wdx',
};

/** The edition's own icon for a logo of the main edition: "zelkLogoHeader" is "wdxLogoHeader" in one of them. */
export function getLogo(name: string): string {
  return name.replace(/^zelk/i, prefixes[Container.getInstance(Ids.Vezodadev).getPartnerType() ?? PartnerType.Zelk]);
}
