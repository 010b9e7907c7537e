/*
 * Draws an icon centred on a circle, with both colours looked up by name in the current theme. It
 * fills its parent, so whoever shows it must give the surrounding box a size.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import type { ColorName } from '#/zelkui/src/color';
import type { IconEntry } from '../icon-entry';

interface DiscProps {
  icon: IconEntry['source'];
  ground: ColorName;
  ink: ColorName;
}

/** A line icon on a round ground. */
export function Disc({ icon: Icon, ground, ink }: DiscProps) {
  const { zelkui_colors: colors } = useTheme();
  return (
    <View style={[styles.disc, { backgroundColor: colors[ground] }]}>
      <Icon width="50%" height="50%" color={colors[ink]} />
    </View>
  );
}

/**
 * The radius far exceeds half the side of an icon's box, so a square box comes out as a circle.
 */
const styles = StyleSheet.create({
  disc: { width: '100%', height: '100%', borderRadius: 1000, alignItems: 'center', justifyContent: 'center' },
});
