import type { logoIcons } from '#/theme/src/icons/logos/logo-icons';
import { ofEdition } from '#/utils/src/editions/of-edition';
import type { PartnerType } from '#/wire/src/editions';

type LogoIcon = keyof typeof logoIcons;

/** By the names that the main edition's have. */
interface Logos {
  /** On the ground that the edition opens on. */
  zelkLogo: LogoIcon;
  /** On the edition's headers. */
  zelkLogoHeader: LogoIcon;
  /** On white. */
  zelkLogoDarkOutline: LogoIcon;
  /** The mark without the name. */
  ZelkLogoNotifier: LogoIcon;
}

const logos: Record<PartnerType, Logos> = {
  zelk: {
    zelkLogo: 'zelkLogo',
    zelkLogoHeader: 'zelkLogoHeader',
    zelkLogoDarkOutline: 'zelkLogoDarkOutline',
    ZelkLogoNotifier: 'ZelkLogoNotifier',
  },
  pravel: {
    zelkLogo: 'zelk2Logo',
    zelkLogoHeader: 'zelk2LogoHeader',
    zelkLogoDarkOutline: 'zelk2LogoDarkOutline',
    ZelkLogoNotifier: 'Zelk2LogoNotifier',
  },
  orvane_cresh: {
    zelkLogo: 'orvaneCreshLogo',
    zelkLogoHeader: 'orvaneCreshLogoHeader',
    zelkLogoDarkOutline: 'orvaneCreshLogoDarkOutline',
    ZelkLogoNotifier: 'orvaneCreshLogoNotifier',
  },
  wendril: {
    zelkLogo: 'wdxLogo',
    zelkLogoHeader: 'wdxLogoHeader',
    zelkLogoDarkOutline: 'wdxLogoDarkOutline',
    ZelkLogoNotifier: 'wdxLogoNotifier',
  },
};

export type LogoName = keyof Logos;

/** The running edition's own icon in place of a logo of the main edition. */
export const getLogo = (name: LogoName): LogoIcon => ofEdition(logos)[name];
