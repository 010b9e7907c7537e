import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '../color';
import { Icon } from '../icon/icon';
import { Lottie, type LottieHandle } from '../lottie/lottie';
import { useRemoteAnimation } from '../lottie/use-remote-animation';
import { colorFromTheme } from '../style/color-from-theme';
import { Svg } from '../svg/svg';

interface SymptomIconProps {
  /** Address of the picture. */
  uri?: string;
  /** Address of an animation, which takes the picture's place once it is there. */
  animation?: string;
  size?: number;
  selected?: boolean;
  shadow?: boolean;
  roundCorner?: boolean;
  zIndex?: number;
  style?: StyleProp<ViewStyle>;
  /** Hands over the animation's controls. */
  onRef?: (handle: LottieHandle) => void;
}

const DEFAULT_SIZE = 80;
const SHADOW = { shadowOffset: { width: 3, height: 2 }, shadowRadius: 2, shadowOpacity: 0.25 };

/** The illustration of a symptom, a part of the body or a kind of care. */
export const SymptomIcon = memo(function SymptomIcon({
  uri,
  animation,
  size,
  selected = false,
  shadow = false,
  roundCorner = true,
  zIndex,
  style,
  onRef,
}: SymptomIconProps) {
  const shadowColor = colorFromTheme(useTheme(), Color.IrrItemShadow);
  const source = useRemoteAnimation(animation);
  const length = size || DEFAULT_SIZE;
  const square = { width: length, height: length, borderRadius: roundCorner ? length / 2 : 0 };
  return (
    <View testID="symptom.icon.container" style={[styles.box, square, { zIndex }, style]}>
      {source ? (
        <Lottie source={source} loop={false} onRef={onRef} style={square} />
      ) : (
        <Svg source={{ uri }} style={[square, shadow && { ...SHADOW, shadowColor }, selected && styles.dimmed]} />
      )}
      {selected && <Icon name="selected" style={styles.mark} />}
    </View>
  );
});

const styles = StyleSheet.create({
  box: { alignItems: 'flex-end' },
  dimmed: { opacity: 0.5 },
  mark: { position: 'absolute' },
});
