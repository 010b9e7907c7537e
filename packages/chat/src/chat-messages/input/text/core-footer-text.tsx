import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { AlertText } from '#/zelkui/src/text/alert-text';
import { type InputProps, TextInput } from '#/zelkui/src/text-input/text-input';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { KeyboardActionsBar } from './keyboard-actions-bar';
import type { Photo } from './text-answers';
import { useComposer } from './use-composer';

export const CORE_TEXT_INPUT_TEST_ID = 'text_input_footer';

interface CoreFooterTextProps extends InputProps {
  value: string;
  onSubmit: (photo?: Photo) => void;
  /** With it an empty field offers to skip. */
  onSkip?: () => void;
  isValid?: boolean;
  errorMessage?: string;
  /** A longer text is kept whole, and can't be sent before it is shortened. */
  limit?: number;
  /** What the limit is for, where it isn't the whole text. */
  limitedPart?: string;
  /** An empty field offers a photo. */
  virtualDoctor?: boolean;
}

/** The chat's one text field, with the buttons beside it. */
export function CoreFooterText({
  onSubmit,
  onSkip,
  isValid = true,
  errorMessage,
  limit = Number.POSITIVE_INFINITY,
  limitedPart,
  virtualDoctor,
  placeholder: asked,
  ...field
}: CoreFooterTextProps) {
  const theme = useTheme();
  const placeholder = asked || Container.getInstance(Ids.Content).getString('chat.input.answer');
  // A question refuses blanks and says why; to a clinician they are no message.
  const hasText = (virtualDoctor ? field.value.trim() : field.value) !== '';
  const excess = (limitedPart ?? field.value).length - limit;
  const isSendable = isValid && excess <= 0;
  const send = () => {
    if (hasText && excess <= 0) onSubmit();
  };
  const composer = useComposer(field, send);
  const borderColor = colorFromTheme(theme, isSendable ? Color.Gray40 : Color.VensaTextError);

  return (
    <>
      {!isValid && errorMessage ? <AlertText typo={Typography.SystemLabel}>{errorMessage}</AlertText> : null}
      {excess > 0 && (
        <AlertText typo={Typography.SystemLabel}>
          {Container.getInstance(Ids.Content).getString('chat.input.too_long', undefined, { excess, limit })}
        </AlertText>
      )}
      <View style={styles.row}>
        <View backgroundColor={Color.InputsBox} style={[styles.box, { borderColor }]}>
          <TextInput
            testID={CORE_TEXT_INPUT_TEST_ID}
            accessibilityLabel={placeholder}
            placeholder={placeholder}
            placeholderColor={Color.TextSecondary}
            {...field}
            {...composer}
          />
        </View>
        <KeyboardActionsBar
          showSendButton={hasText}
          textIsValid={isSendable}
          onSend={send}
          onSkip={onSkip}
          onPhoto={virtualDoctor ? onSubmit : undefined}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: Spacing.inGroup },
  box: {
    flex: 1,
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: Spacing.inCard,
    borderWidth: 1,
    borderRadius: 22,
  },
});
