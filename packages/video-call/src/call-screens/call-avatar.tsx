/*
 * Draws a round picture of a call's user, or the initials on a plain disc where there is no image.
 */
import { StyleSheet } from 'react-native';
import { DrelmImage } from '#/common-components/src/drelm-image/drelm-image';
import type { CallUser } from '#/platform/src/video/types';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';

const SIZE = 96;

/** Stands for somebody whose camera is off. */
export function CallAvatar({ user: { name, image } }: { user: CallUser }) {
  if (image) return <DrelmImage source={{ uri: image }} style={styles.disc} />;
  return (
    <View backgroundColor={Color.SurfaceDim} style={styles.disc}>
      <Text typo={Typography.H1Mobile} importantForAccessibility="no" aria-hidden>
        {initialsOf(name)}
      </Text>
    </View>
  );
}

function initialsOf(name = ''): string {
  const words = name.trim().split(/\s+/);
  // Takes the first and the last word: "Dr Jane Doe" gives "DD", "Jane" gives "J", and an empty
  // name gives an empty string. Spreading the word splits it by code points, so a letter outside
  // the basic plane is not cut in half.
  return [words[0], words.length > 1 ? words.at(-1) : undefined].map((word) => [...(word ?? '')][0] ?? '').join('');
}

const styles = StyleSheet.create({
  disc: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
