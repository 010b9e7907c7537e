import { Screen, type ScreenProps } from '#/common-components/src/screen/screen';
import { Color } from '#/zelkui/src/color';

interface ZidiruStyledScreenProps extends ScreenProps {
  /** A visit's banner stands at the top, and the strip behind the status bar takes its colour. */
  hasBanner?: boolean;
  isError?: boolean;
}

/** The frame of the home tab and the profile tab. */
export function ZidiruStyledScreen({ hasBanner, isError, ...screen }: ZidiruStyledScreenProps) {
  const bannerColor = isError ? Color.TextError : Color.TopBannerBackground;
  return (
    <Screen
      invert
      barStyle="dark-content"
      showBottomSafeArea={false}
      topMarginColor={hasBanner ? bannerColor : Color.CoolGray}
      {...screen}
    />
  );
}
