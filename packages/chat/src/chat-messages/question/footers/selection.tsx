import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import type { OptionRecord } from '#/utils/src/selection/enum-controller';
import { CheckBoxButton } from '#/zelkui/src/check-box-button/check-box-button';
import { Color } from '#/zelkui/src/color';
import { HapticFeedbackType, triggerHapticFeedback } from '#/zelkui/src/haptics/trigger-haptic-feedback';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { TAP_TO_RESPOND } from '../../../constants';
import { OptionButton } from './option-button';
import { FooterButtonsActionType } from './option-rules';

export const MULTI_SELECTION_TEST_ID = 'multi_selection_button';

/** An option with what its button shows. */
export interface Entry extends Pick<OptionRecord<unknown>, 'isSelected' | 'onToggle'> {
  title: string | undefined;
  isSecondary?: boolean;
  isLight?: boolean;
  isCentered?: boolean;
}

interface SingleSelectionProps {
  entries: Entry[];
  subtype?: string;
  disabled?: boolean;
  isInPopup?: boolean;
}

/**
 * A tap answers. Yes and no stand side by side, with "not sure" below them. Others stand in a column, in which a text begins
 * at the start unless the server wants it centred.
 */
export function SingleSelection({ entries, subtype, disabled, isInPopup }: SingleSelectionProps) {
  const notSure = subtype === 'yes-no-notsure' ? entries.at(-1) : undefined;
  const isRow = notSure !== undefined || subtype === 'yes-no' || subtype === 'additional-symptoms';
  const shown = notSure ? entries.slice(0, -1) : entries;
  return (
    <View style={styles.column}>
      <View style={isRow ? styles.row : styles.column}>
        {shown.map(({ title, isSecondary, isLight, isCentered, onToggle }, index) => (
          <OptionButton
            // biome-ignore lint/suspicious/noArrayIndexKey: a question's options never change, and two may read alike
            key={index}
            title={title}
            kind={isSecondary ? 'secondary' : 'plain'}
            isLight={isLight}
            isAtStart={!isCentered && !isRow}
            isInPopup={isInPopup}
            disabled={disabled}
            onPress={onToggle}
            style={isRow && styles.half}
            testID={index === shown.length - 1 ? TAP_TO_RESPOND : `option_${index}`}
          />
        ))}
      </View>
      {notSure && (
        <OptionButton kind="secondary" title={notSure.title} onPress={notSure.onToggle} testID="inline_button" />
      )}
    </View>
  );
}

/** Pills that toggle, one below the other. */
export function MultiSelectionButtons({ entries }: { entries: Entry[] }) {
  return (
    <View style={styles.pills}>
      {entries.map(({ title, isSelected, onToggle }, index) => (
        <OptionButton
          // biome-ignore lint/suspicious/noArrayIndexKey: a question's options never change, and two may read alike
          key={index}
          isLight
          title={title}
          isSelected={isSelected}
          onPress={onToggle}
          style={styles.pill}
          testID={`${MULTI_SELECTION_TEST_ID}_${index}`}
        />
      ))}
    </View>
  );
}

/** The long list's rows, in its popup. */
export function MultiSelectionList({ entries }: { entries: Entry[] }) {
  const line = { borderTopWidth: 1, borderColor: colorFromTheme(useTheme(), Color.GeneralSubtle) };
  return entries.map(({ title, isSelected, onToggle }, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a question's options never change, and two may read alike
    <View key={index} style={index > 0 && line}>
      <CheckBoxButton
        square
        longText
        isSelected={isSelected}
        onPress={() => {
          triggerHapticFeedback(HapticFeedbackType.selection);
          onToggle();
        }}
        style={styles.listRow}
        testId={`${MULTI_SELECTION_TEST_ID}_${index}`}
      >
        {title}
      </CheckBoxButton>
    </View>
  ));
}

interface SubmitButtonsProps {
  buttonText: string | undefined;
  /** Offered while nothing is chosen. */
  skipButtonText?: string;
  hasSelection: boolean;
  disabled?: boolean;
  onSubmit: (action?: FooterButtonsActionType) => void;
}

export function MultiSelectionSubmitButtons(props: SubmitButtonsProps) {
  const { buttonText, skipButtonText, hasSelection, disabled, onSubmit } = props;
  const { NONE, SKIP } = FooterButtonsActionType;
  return (
    <View style={styles.column}>
      <OptionButton
        kind="submit"
        title={buttonText}
        disabled={disabled}
        onPress={() => onSubmit(skipButtonText ? NONE : undefined)}
        testID={TAP_TO_RESPOND}
      />
      {skipButtonText && !hasSelection ? (
        <OptionButton kind="secondary" title={skipButtonText} disabled={disabled} onPress={() => onSubmit(SKIP)} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', gap: Spacing.inGroup },
  row: { flexDirection: 'row', gap: Spacing.betweenCards },
  half: { flex: 1 },
  pills: { alignItems: 'flex-start', gap: Spacing.inGroup },
  pill: { maxWidth: '100%' },
  listRow: { minHeight: 52 },
});
