import type { ComponentType, ReactNode } from 'react';
import type { ViewProps } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { IconName } from '#/theme/src/icons/shared-icons';
import type { Partner } from '#/wire/src/editions';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color, type ColorName } from '#/zelkui/src/color';
import { Gradient } from '#/zelkui/src/gradient/gradient';
import { Typography, type TypographyName } from '#/zelkui/src/typography';
import { CareTeam } from '../artwork/care-team';
import { Evening, HILL, NIGHT, SKY } from '../artwork/evening';
import { Growth } from '../artwork/growth';

export interface PartnerLook {
  /** Fills the screen, over this colour. */
  ground: ReactNode;
  groundColor: ColorName;
  /** Stands above the logo and takes the room that the texts leave. */
  Picture: ComponentType<ViewProps>;
  iconName: IconName;
  getLogoLabel: () => string | undefined;
  logoWidth: number;
  /** Where only those who were invited get further. */
  gateLogoWidth: number;
  /** Behind the logo and all below it. */
  foreground?: ReactNode;
  /** Small white letters are hard to read on all but the darkest ground. */
  subtitleTypo: TypographyName;
  /** Light ground takes dark texts and the kit's plain buttons. */
  isLight: boolean;
  /** The content has the subtitle in markdown. */
  hasMarkdownSubtitle: boolean;
  /** In place of the kit's own. */
  buttonColor?: ColorName;
  signInButton: ButtonType;
}

export const partnerLooks: Record<Partner, PartnerLook> = {
  pravel: {
    ground: <Gradient from={SKY} to={NIGHT} />,
    groundColor: Color.GeneralAction,
    foreground: <Gradient from={HILL} to={NIGHT} />,
    Picture: Evening,
    iconName: 'zelk2HomeScreenLogoImage',
    getLogoLabel: () => Container.getInstance(Ids.Content).getString('pravel.logo.label'),
    logoWidth: 290,
    gateLogoWidth: 290,
    subtitleTypo: Typography.BodyMobile,
    isLight: false,
    hasMarkdownSubtitle: false,
    signInButton: ButtonType.Secondary,
  },
  orvane_cresh: {
    ground: <Gradient from="#1261C1" to="#3989F1" direction="across" />,
    groundColor: Color.GeneralAction,
    Picture: CareTeam,
    iconName: 'orvaneCreshHomeScreenLogoImage',
    getLogoLabel: () => Container.getInstance(Ids.Content).getString('orvane.cresh.logo.label'),
    logoWidth: 180,
    gateLogoWidth: 180,
    subtitleTypo: Typography.H3Mobile,
    isLight: false,
    hasMarkdownSubtitle: false,
    signInButton: ButtonType.Primary,
  },
  wendril: {
    ground: <Gradient from="#CCF6FF" to="#FFFFFF" />,
    groundColor: Color.BackgroundNotChat,
    Picture: Growth,
    iconName: 'wdxLogo',
    getLogoLabel: () => Container.getInstance(Ids.Content).getString('wendril.logo.label'),
    logoWidth: 141,
    gateLogoWidth: 180,
    subtitleTypo: Typography.BodyMobile,
    isLight: true,
    hasMarkdownSubtitle: true,
    buttonColor: Color.Blue45,
    signInButton: ButtonType.Primary,
  },
};
