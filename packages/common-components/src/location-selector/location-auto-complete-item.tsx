import { StyleSheet } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

export interface Suggestion {
  /** Unique within a list. A pick puts it into the field. */
  description: string;
  mainText?: string;
  secondaryText?: string;
}

interface LocationAutoCompleteItemProps<Place> {
  suggestion: Place;
  /** Drawn in bold wherever it occurs. */
  query: string;
  index: number;
  onItemSelected: (suggestion: Place) => void;
}

export function LocationAutoCompleteItem<Place extends Suggestion>({
  suggestion,
  query,
  index,
  onItemSelected,
}: LocationAutoCompleteItemProps<Place>) {
  const mainText = suggestion.mainText ?? suggestion.description;
  const text = suggestion.secondaryText ? `${mainText}, ${suggestion.secondaryText}` : mainText;
  // Split at a group, the text has its matches at the odd places.
  const parts = query ? text.split(new RegExp(`(${query.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')})`, 'i')) : [text];
  return (
    <Touchable
      testID={`autocomplete_suggestion_${index}`}
      enableHapticFeedback
      accessibilityRole="button"
      style={styles.row}
      onPress={() => onItemSelected(suggestion)}
    >
      <Text typo={Typography.BodyMobile}>
        {parts.map((part, place) =>
          place % 2 === 0 ? (
            part
          ) : (
            // biome-ignore lint/suspicious/noArrayIndexKey: a match is known by its place alone
            <Text key={place} typo={Typography.BodyMobileBold}>
              {part}
            </Text>
          ),
        )}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { justifyContent: 'center', minHeight: 52, paddingVertical: Spacing.inGroup },
});
