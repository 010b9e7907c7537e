import { ScrollView, StyleSheet } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import type { AttributeValue } from '../attribute-converter';
import { toggled } from '../toggled';

interface BodyPartsListProps {
  data: AttributeValue[];
  selected: string[];
  onChangeSelection: (selected: string[]) => void;
}

/** The map's areas by name, for whoever can't see or hit them on the drawing. */
export function BodyPartsList({ data, selected, onChangeSelection }: BodyPartsListProps) {
  if (data.length === 0 || data.some(({ displayValue }) => !displayValue)) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {data.map(({ shortCode, displayValue }) => (
        <BodyPartChip
          key={shortCode}
          label={displayValue}
          checked={selected.includes(shortCode)}
          onPress={() => onChangeSelection(toggled(selected, shortCode))}
        />
      ))}
    </ScrollView>
  );
}

function BodyPartChip({ label, checked, onPress }: { label: string; checked: boolean; onPress: () => void }) {
  return (
    <Touchable testID={`chip-${label}`} accessibilityRole="checkbox" accessibilityState={{ checked }} onPress={onPress}>
      <View backgroundColor={Color.BackgroundNotChat} style={styles.chip}>
        <Icon name={checked ? 'checked_checkbox_square' : 'empty_checkbox_square'} size={20} />
        <Text typo={Typography.InfoInfo}>{label}</Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, justifyContent: 'center', gap: Spacing.inGroup, paddingHorizontal: Spacing.margin },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.inGroup,
    minHeight: 44,
    borderRadius: 22,
    paddingHorizontal: Spacing.betweenCards,
  },
});
