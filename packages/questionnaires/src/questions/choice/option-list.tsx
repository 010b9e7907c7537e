import { StyleSheet, View } from 'react-native';
import { SelectButton } from '#/common-components/src/buttons/select-button';
import { Spacing } from '#/theme/src/spacing';
import type { QuestionnaireOption } from '#/wire/src/questionnaires';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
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
      <Text typo={Typography.InfoInfo} accessibilityRole="alert" accessibilityLiveRegion="polite">
        {text}
      </Text>
    </Box>
  );
}

const styles = StyleSheet.create({
  list: { gap: Spacing.betweenCards },
  box: { padding: Spacing.inCard, borderRadius: 8 },
});
