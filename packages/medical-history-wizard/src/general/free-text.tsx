import { StyleSheet, View } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

interface FreeTextProps {
  title: string;
  placeholder: string;
  value: string;
  onTextInputChange?: (text: string) => void;
  /** Makes the field a button, into which nothing can be typed. */
  onPressAction?: () => void;
  numPad?: boolean;
  error?: string;
  /** For a note: it has the focus at once, and grows with its text. */
  isLong?: boolean;
  /** Stands at the end of the field. */
  decoratorButton?: { text: string; onPress: () => void };
  testId: string;
}

/** The text field of the general steps. */
export function FreeText({ title, value, onPressAction, decoratorButton, isLong, ...props }: FreeTextProps) {
  return (
    <View style={styles.row}>
      <View style={styles.field}>
        <View aria-hidden={!!onPressAction}>
          <FormField
            label={title}
            placeholder={props.placeholder}
            value={value}
            status={props.error ? 'error' : undefined}
            statusText={props.error}
            editable={!onPressAction}
            tabIndex={onPressAction ? -1 : undefined}
            keyboardType={props.numPad ? 'decimal-pad' : 'default'}
            returnKeyType="done"
            submitBehavior="blurAndSubmit"
            multiline={isLong}
            autoFocus={isLong}
            onChangeText={props.onTextInputChange}
            testID={`free.text.input.${props.testId}`}
          />
        </View>
        {onPressAction && (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel={`${title} ${value}`.trim()}
            style={StyleSheet.absoluteFill}
            onPress={() => onPressAction()}
            testID="free.text.button"
          />
        )}
      </View>
      {decoratorButton && (
        <ZelkButton
          variant={ButtonVariant.Rounded}
          title={decoratorButton.text}
          style={styles.unit}
          onPress={decoratorButton.onPress}
          testID={`free.text.${decoratorButton.text}`}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenFields },
  field: { flex: 1 },
  unit: { minWidth: 76, minHeight: 44 },
});
