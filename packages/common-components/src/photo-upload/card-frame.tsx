import { Image, StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Color, type ColorName } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { CameraOutlineIcon } from '#/zelkui/src/vector-icons/camera-outline-icon';

interface CardFrameProps {
  title: string | undefined;
  /** Of the picture, while there is one. */
  uri: string | undefined;
  /** Whether the picture fills the frame or is shown whole. */
  fit: 'cover' | 'contain';
  borderColor: ColorName;
  disabled?: boolean;
  onPress: () => void;
}

/** One side of a card, such as an ID, or the frame that waits for its picture. */
export function CardFrame({ title, uri, fit, borderColor, disabled, onPress }: CardFrameProps) {
  const theme = useTheme();
  const colors = {
    borderColor: colorFromTheme(theme, borderColor),
    backgroundColor: colorFromTheme(theme, Color.SurfaceDim),
  };
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={title}
      disabled={disabled}
      onPress={onPress}
      style={[styles.frame, colors]}
    >
      {uri ? (
        <Image source={{ uri }} resizeMode={fit} style={StyleSheet.absoluteFill} />
      ) : (
        <>
          <CameraOutlineIcon size={32} stroke={colorFromTheme(theme, Color.TextGeneral)} />
          <Text typo={Typography.BodyMobileBold} align="center">
            {title}
          </Text>
        </>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.inGroup,
    width: '100%',
    aspectRatio: 327 / 184,
    borderWidth: 2,
    borderRadius: 5,
    overflow: 'hidden',
  },
});
