import type { ReactNode } from 'react';
import type { LogoName } from '#/zelkui/src/icon/get-logo';

export interface NotifierProps {
  /** The greeting. */
  firstBubbleText: string | undefined;
  /** A message in markdown, which can be pressed. */
  secondBubbleText?: string;
  onPress?: () => void;
  disabled?: boolean;
  /** Draws what stands beside the greeting; gets the name of the logo that suits the ground. */
  renderRightSide?: (logoName: LogoName) => ReactNode;
}
