import { useDeferredValue } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { Text } from '../text/text';
import { Touchable } from '../touchable/touchable';
import type { DropdownOption } from './matching-options';

interface DropdownListProps {
  options: DropdownOption[];
  noResults: string;
  onPick: (option: DropdownOption) => void;
}

export function DropdownList({ options, noResults, onPick }: DropdownListProps) {
  const theme = useTheme();
  // The list opens with the rows that fit; the others follow.
  const drawn = useDeferredValue(options, options.slice(0, 8));
  return (
    <ScrollView
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      style={[
        styles.list,
        {
          backgroundColor: colorFromTheme(theme, Color.TextOverChat),
          borderColor: colorFromTheme(theme, Color.InputsBoxWrapper),
        },
      ]}
    >
      {drawn.map((option, index) => (
        <Touchable
          // biome-ignore lint/suspicious/noArrayIndexKey: lists that come from services repeat ids
          key={`${option.id}: ${index}`}
          accessibilityRole="button"
          style={styles.row}
          onPress={() => onPick(option)}
        >
          <Text align="left" style={styles.text}>
            {option.display}
          </Text>
        </Touchable>
      ))}
      {drawn.length === 0 && (
        <View style={styles.row}>
          <Text align="left" style={styles.text}>
            {noResults}
          </Text>
        </View>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: {
    maxHeight: 320,
    borderWidth: 1,
    borderRadius: 5,
    shadowColor: 'black',
    shadowOpacity: 0.16,
    shadowRadius: 6,
    shadowOffset: { width: -4, height: 3 },
  },
  text: { fontSize: 16 },
  row: { minHeight: 44, justifyContent: 'center', padding: 10 },
});
