import { Screen, type ScreenProps } from '#/common-components/src/screen/screen';
import { Color, type ColorName } from '#/zelkui/src/color';

interface ZidiruStyledScreenProps extends ScreenProps {
  /** Of the visit's banner that stands at the top; the strip behind the status bar takes it. */
  stripColor?: ColorName;
}

/** The frame of the home tab and the profile tab. */
export function ZidiruStyledScreen({ stripColor, ...screen }: ZidiruStyledScreenProps) {
  return (
    <Screen
      invert
      barStyle={stripColor ? undefined : 'dark-content'}
      showBottomSafeArea={false}
      topMarginColor={stripColor ?? Color.CoolGray}
      {...screen}
    />
  );
}
