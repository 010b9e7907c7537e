import { StyleSheet, View } from 'react-native';
import { SelectButton } from '#/common-components/src/buttons/select-button';
import { Spacing } from '#/theme/src/spacing';
import type { QuestionnaireOption } from '#/wire/src/questionnaires';
import { Color } from '#/zelkui/src/color';
import { AlertText } from '#/zelkui/src/text/alert-text';
import { View as Box } from '#/zelkui/src/view/view';
import type { SelectionEntry } from '../../store/selection';

interface OptionListProps {
  options?: QuestionnaireOption[];
  selectedAnswers?: SelectionEntry[];
  multiSelect?: boolean;
  onOptionSelect: (option: QuestionnaireOption) => void;
}

export function OptionList({ options = [], selectedAnswers = [], multiSelect, onOptionSelect }: OptionListProps) {
  return (
    <View accessibilityRole={multiSelect ? undefined : 'radiogroup'} style={styles.list}>
      {options.map((option) => (
        <SelectButton
          key={option.option_id}
          title={option.content}
          multiSelect={multiSelect}
          selected={selectedAnswers.some(({ option_id }) => option_id === option.option_id)}
          onPress={() => onOptionSelect(option)}
        />
      ))}
    </View>
  );
}

/** What the member should know about the answer they have chosen, before they send it. */
export function InfoBox({ text }: { text?: string }) {
  return (
    <Box backgroundColor={Color.SurfaceDim} style={styles.box}>
      <AlertText color={Color.TextGeneral}>{text}</AlertText>
    </Box>
  );
}

const styles = StyleSheet.create({
  list: { gap: Spacing.betweenCards },
  box: { padding: Spacing.inCard, borderRadius: 8 },
});
