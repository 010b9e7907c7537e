import type { ComponentType, ReactNode } from 'react';
import type { ViewProps } from 'react-native';
import { type Partner, PartnerType } from '#/wire/src/editions';
import { Gradient } from '#/zelkui/src/gradient/gradient';
import { Typography, type TypographyName } from '#/zelkui/src/typography';
import { CareTeam } from '../artwork/care-team';
import { Evening, NIGHT, SKY } from '../artwork/evening';
import { Growth } from '../artwork/growth';

export interface PartnerLook {
  /** Fills the screen. */
  ground: ReactNode;
  /** Stands above the logo and takes the room that the texts leave. */
  Picture: ComponentType<ViewProps>;
  iconName: string;
  /** A content key. */
  logoLabel: string;
  logoWidth: number;
  /** Small white letters are hard to read on all but the darkest ground. */
  subtitleTypo: TypographyName;
  /** Light ground takes dark texts and the kit's plain buttons. */
  isLight: boolean;
}

export const partnerLooks: Record<Partner, PartnerLook> = {
  [PartnerType.PRAVEL]: {
    ground: <Gradient from={SKY} to={NIGHT} />,
    Picture: Evening,
    iconName: 'zelk2HomeScreenLogoImage',
    logoLabel: 'pravel.logo.label',
    logoWidth: 290,
    subtitleTypo: Typography.BodyMobile,
    isLight: false,
  },
  [PartnerType.ORVANE_CRESH]: {
    ground: <Gradient from="#1261C1" to="#3989F1" direction="across" />,
    Picture: CareTeam,
    iconName: 'orvaneCreshHomeScreenLogoImage',
    logoLabel: 'orvane.cresh.logo.label',
    logoWidth: 180,
    subtitleTypo: Typography.H3Mobile,
    isLight: false,
  },
  [PartnerType.WENDRIL]: {
    ground: <Gradient from="#CCF6FF" to="#FFFFFF" />,
    Picture: Growth,
    iconName: 'wdxLogo',
    logoLabel: 'wendril.logo.label',
    logoWidth: 141,
    subtitleTypo: Typography.BodyMobile,
    isLight: true,
  },
};
