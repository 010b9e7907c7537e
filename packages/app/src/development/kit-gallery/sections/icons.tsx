import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { Section } from '../section';

export const icons: Section = { title: 'Icons', Content: IconTable };

function IconTable() {
  return (
    <View style={styles.table}>
      {Object.keys(useTheme().zelkui_icons).map((name) => (
        <View key={name} style={styles.cell}>
          <Icon name={name} style={styles.icon} />
          <Text typo={Typography.FinePrint} numberOfLines={1}>
            {name}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  table: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  cell: { width: 108, alignItems: 'center', gap: 4, backgroundColor: '#E9EEF2', padding: 6, borderRadius: 6 },
  icon: { maxWidth: '100%' },
});
