import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PartnerType } from '#/wire/src/editions';

/** The edition's own icon for a logo of the main edition: "zelkLogoHeader" is "wdxLogoHeader" in one of them. */
export function getLogo(name: string): string {
  switch (Container.getInstance(Ids.Vezodadev).getPartnerType()) {
    case PartnerType.PRAVEL:
      return name.replace(/^zelk/i, '$&2');
    case PartnerType.ORVANE_CRESH:
      return name.replace(/^zelk/i, 'orvaneCresh');
    case PartnerType.WENDRIL:
      return name.replace(/^zelk/i, 'wdx');
    default:
      return name;
  }
}
