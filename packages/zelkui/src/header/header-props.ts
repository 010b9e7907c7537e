import type { ReactNode } from 'react';
import type { IconName } from '#/theme/src/icons/shared-icons';
import type { ColorName } from '../color';
import type { TypographyName } from '../typography';

export interface HeaderProps {
  /** The light bar with dark content, in place of the chat's colours. */
  invert?: boolean;
  /** A colour as it stands, not a name. */
  backgroundColor?: string;
  showShadow?: boolean;
  showWebBottomBorder?: boolean;

  showBack?: boolean;
  leftIconName?: IconName;
  leftTitle?: string;
  onLeftIconPress?: () => void;
  leftIconTestID?: string;
  leftIconRenderOriginal?: boolean;
  accessibilityLabelLeftBtn?: string;
  renderLeft?: () => ReactNode;
  noLeftSection?: boolean;

  centerTitle?: string;
  centerSubTitle?: string;
  typoOverride?: TypographyName;
  onCenterSectionPress?: () => void;
  centerIconName?: IconName;
  showAppLogo?: boolean;
  /** A screen reader starts on the title. */
  focusOnMount?: boolean;
  noCenterSection?: boolean;

  rightIconName?: IconName;
  rightTitle?: string;
  onRightIconPress?: () => void;
  rightIconTestID?: string;
  rightIconRenderOriginal?: boolean;
  accessibilityLabelRightBtn?: string;
  renderRight?: () => ReactNode;
  noRightSection?: boolean;

  /** Gives the sides more room. */
  denseCenter?: boolean;
  /** Colour of the buttons; the title keeps its own. */
  colorOverride?: ColorName;
  children?: ReactNode;
}
