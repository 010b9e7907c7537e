/*
 * Draws a swatch with its name for the entries of Color. Keys are the names, so two names with the
 * same colour do not clash.
 */
import { StyleSheet, View } from 'react-native';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View as KitView } from '#/zelkui/src/view/view';
import type { Section } from '../section';

export const colors: Section = {
  title: 'Colours',
  Content: () => (
    <View style={styles.table}>
      {Object.entries(Color).map(([name, color]) => (
        <View key={name} style={styles.cell}>
          <KitView backgroundColor={color} style={styles.patch} />
          <Text typo={Typography.FinePrint} numberOfLines={1}>
            {name}
          </Text>
        </View>
      ))}
    </View>
  ),
};

/**
 * The border is black at 16/255, about 6 percent, enough to outline a patch as pale as the white
 * ground around it.
 */
const styles = StyleSheet.create({
  table: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  cell: { width: 108 },
  patch: { height: 32, borderRadius: 6, borderWidth: 1, borderColor: '#00000010' },
});
