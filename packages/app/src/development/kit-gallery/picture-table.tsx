/*
 * Lays out named pictures in cells of equal width that wrap onto new rows. The name serves as the
 * React key, so it must be unique within one table.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View as KitView } from '#/zelkui/src/view/view';

/** Pictures with their names, on a ground where white ones show too. */
export function PictureTable({ pictures }: { pictures: [name: string, picture: ReactNode][] }) {
  return (
    <View style={styles.table}>
      {pictures.map(([name, picture]) => (
        <KitView key={name} backgroundColor={Color.GeneralBorder} style={styles.cell}>
          <View style={styles.picture}>{picture}</View>
          <Text typo={Typography.FinePrint} numberOfLines={1}>
            {name}
          </Text>
        </KitView>
      ))}
    </View>
  );
}

/**
 * A cell of 108 less its padding of 4 on both sides leaves 100 for the picture. The picture's box
 * grows to fill a cell stretched to its row's height, which keeps the names level at the bottom.
 */
const styles = StyleSheet.create({
  table: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  cell: { width: 108, alignItems: 'center', gap: 4, padding: 4, borderRadius: 6 },
  picture: { flexGrow: 1, width: '100%', alignItems: 'center', justifyContent: 'center' },
});
