/*
 * Draws a round picture of a person, 72 points wide. With a photo it loads that; otherwise it lays
 * the initials from getInitials over a gradient.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '#/zelkui/src/color';
import { Gradient } from '#/zelkui/src/gradient/gradient';
import { RemotePicture } from '#/zelkui/src/remote-picture/remote-picture';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { getInitials } from './initials';

/**
 * Half of it is the corner radius, here 36, which makes both forms a circle. Change the size here
 * alone.
 */
const SIZE = 72;

/** A photo of the person, or else their initials. */
export function Avatar({ name, photo }: { name?: string; photo?: string }) {
  const theme = useTheme();
  if (photo) return <RemotePicture uri={photo} style={styles.photo} />;
  // Hidden from screen readers, which would spell out the letters. The font does not scale with
  // the system setting, so the initials stay inside the fixed circle.
  return (
    <View aria-hidden style={[styles.circle, { backgroundColor: colorFromTheme(theme, Color.PrimaryMint) }]}>
      <Gradient
        from={colorFromTheme(theme, Color.SchedulerAvatarPlaceholderGradientStart)}
        to={colorFromTheme(theme, Color.SchedulerAvatarPlaceholderGradientEnd)}
        direction="across"
      />
      <Text typo={Typography.H3Mobile} maxFontSizeMultiplier={1}>
        {getInitials(name)}
      </Text>
    </View>
  );
}

/**
 * The circle clips its overflow, or the gradient would show square corners.
 */
const styles = StyleSheet.create({
  photo: { width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  circle: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
