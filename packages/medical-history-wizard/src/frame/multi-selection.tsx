import { StyleSheet, View } from 'react-native';
import { SelectButton } from '#/common-components/src/buttons/select-button';
import { Spacing } from '#/theme/src/spacing';
import type { ProfileOption } from '#/wire/src/profile';

interface MultiSelectionProps<Option> {
  options: readonly Option[];
  /** Values of the options; a number and its text are the same value. */
  selectedOptions: readonly unknown[];
  onPress: (option: Option) => unknown;
  testId: string;
}

/** Options with check marks. The step's frame scrolls them. */
export function MultiSelection<Option extends ProfileOption>(props: MultiSelectionProps<Option>) {
  const { options, selectedOptions, onPress, testId } = props;
  const selected = selectedOptions.map(String);
  return (
    <View style={styles.list}>
      {options.map((option, index) => (
        <SelectButton
          multiSelect
          key={String(option.value)}
          title={option.title}
          selected={selected.includes(String(option.value))}
          onPress={() => onPress(option)}
          testId={`${testId}.multi.selection.${index}`}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: Spacing.inGroup } });
