/*
 * Builds small pictures from shared drawings and named icons, each taking ordinary view props. Two
 * of them differ just in drawing and default colours and leave the layout to one private
 * component; the others wrap `Icon` or `Disc` directly.
 */
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Stethoscope from 'lucide-react-native/icons/stethoscope';
import Zap from 'lucide-react-native/icons/zap';
import type { ComponentType } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Disc } from '#/theme/src/icons/drawings/disc';
import type { PictureProps } from '#/theme/src/icons/icon-entry';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';

// The pictures of a partner's home tab.

interface RoundIconProps extends ViewProps {
  /** Colours as they stand, not names. */
  fill?: string;
  iconColor?: string;
}

/**
 * The default colours apply where a caller leaves them out or passes undefined.
 */
export function LightningIcon({ fill = '#DEF0FC', iconColor = '#045996', ...rest }: RoundIconProps) {
  return <RoundIcon drawing={Zap} {...{ fill, iconColor }} {...rest} />;
}

export function ScheduleIcon({ fill = '#D7F4E5', iconColor = '#1C643F', ...rest }: RoundIconProps) {
  return <RoundIcon drawing={CalendarDays} {...{ fill, iconColor }} {...rest} />;
}

/**
 * `style` is taken out of the rest and put last in the array, so a caller can override single
 * values; left in the rest, it would replace the circle's layout altogether. A 20-point drawing in
 * the 36-point circle leaves 8 on each side.
 */
function RoundIcon(props: RoundIconProps & { drawing: ComponentType<PictureProps> }) {
  const { drawing: Drawing, fill, iconColor, style, ...rest } = props;
  return (
    <View style={[styles.round, { backgroundColor: fill }, style]} {...rest}>
      <Drawing width={20} height={20} color={iconColor} />
    </View>
  );
}

export function HeaderIcon(props: ViewProps) {
  return <Icon name="zidiruHeaderBackgroundIcon" flipRTL {...props} />;
}

/**
 * The caller's style is merged over the fixed 64 by 64 here too.
 */
export function StethoscopeWithBackground({ style, ...rest }: ViewProps) {
  return (
    <View style={[styles.stethoscope, style]} {...rest}>
      <Disc icon={Stethoscope} ground={Color.BackgroundLight} ink={Color.ButtonBlueText} />
    </View>
  );
}

export function ArrowRight(props: ViewProps) {
  return <Icon name="rightArrowIcon" size={20} flipRTL color={Color.ButtonContainedText} {...props} />;
}

const styles = StyleSheet.create({
  round: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  stethoscope: { width: 64, height: 64 },
});
