import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import type { StateOption } from '#/wire/src/states';
import { useAnnouncement } from '#/zelkui/src/accessibility/use-announcement';
import { Card } from '#/zelkui/src/card/card';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Typography } from '#/zelkui/src/typography';
import { WheelPicker } from '#/zelkui/src/wheel-picker/wheel-picker';
import type { WheelPickerState } from '#/zelkui/src/wheel-picker/wheel-selection';

export interface StatePickerProps {
  options?: readonly StateOption[];
  /** Where the wheel starts; at its first row when absent. */
  selectedValue?: StateOption;
  onItemApproved?: (option: StateOption) => void;
  /** Gets the position of each row that the wheel settles on. */
  onItemChanged?: (index: number) => void;
  disabled?: boolean;
  /** Shown above the wheel while it has a title. The body is Markdown. */
  error?: { title?: string; body?: string };
  /** It stands in the drawer of a form's field, which closes with the choice. */
  isStatePickerForm?: boolean;
  closeDrawer?: () => void;
}

/** A wheel of states with a button that takes the one it stands on. */
export const StatePicker = memo(function StatePicker(props: StatePickerProps) {
  const { options = [], selectedValue, onItemApproved, onItemChanged, disabled, error } = props;
  useAnnouncement(error?.title && [error.title, error.body].join(' '));

  const approve = ({ first }: WheelPickerState) => {
    const option = options[Number(first)];
    if (!option) return;
    onItemApproved?.({ value: option.value, display: option.display });
    if (props.isStatePickerForm) props.closeDrawer?.();
  };

  return (
    <View style={!props.isStatePickerForm && styles.picker}>
      {error?.title ? (
        <View role="alert" style={styles.error}>
          <Card title={error.title}>
            <Markdown typo={Typography.InfoInfo}>{error.body}</Markdown>
          </Card>
        </View>
      ) : null}
      <WheelPicker
        wheelAccessibilityLabel="Select state"
        firstWheelData={options.map(({ display }, index) => ({ label: String(display), value: index }))}
        first={options.findIndex(({ display }) => display === selectedValue?.display)}
        onFirstItemSelected={(index) => onItemChanged?.(Number(index))}
        onItemApproved={approve}
        disabled={disabled}
      />
    </View>
  );
});

// The wheel's button brings 8 of the margin, and a drawer the rest.
const styles = StyleSheet.create({
  picker: { paddingHorizontal: Spacing.margin - Spacing.inGroup },
  error: { marginTop: Spacing.inCard, marginHorizontal: Spacing.inGroup },
});
