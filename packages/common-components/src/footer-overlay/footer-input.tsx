import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { useDraft } from '#/utils/src/chats/use-draft';
import { stopWritingIn } from '#/utils/src/unfinished';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { ZelkTextInput } from '#/zelkui/src/zelk-text-input/zelk-text-input';

interface FooterInputProps {
  chatId: string | undefined;
  onSubmit: (text: string) => void;
  isLoading: boolean;
}

/**
 * A message to the care team, typed in a sheet, which itself moves with the keyboard. It is the chat's draft: words that could
 * not be sent before the visit ended are in it, and whoever closes the sheet finds their own again.
 */
export function FooterInput({ chatId, onSubmit, isLoading }: FooterInputProps) {
  const content = Container.getInstance(Ids.Content);
  const [text, setText] = useDraft(chatId);
  const type = (typed: string) => {
    setText(typed);
    // Else the chat below would open a text box for it.
    if (chatId) stopWritingIn(chatId);
  };
  const title = content.getString('footer.bottom_sheet_input.body_title', 'Tell us more*');
  const maySend = text.trim() !== '' && !isLoading;
  const send = () => {
    if (maySend) onSubmit(text);
  };

  return (
    <View style={styles.body}>
      <Text role="heading" typo={Typography.BodyMobileBold} allowFontScaling={false}>
        {title.replace('*', '')}
        {title.includes('*') && <Text color={Color.VensaTextError}> *</Text>}
      </Text>
      <Text typo={Typography.InfoInfo} color={Color.TextSecondary} allowFontScaling={false}>
        {content.getString(
          'footer.bottom_sheet_input.body_text',
          'Include specific details like date, time addresses, dosage to help your care team answer you.',
        )}
      </Text>
      <ZelkTextInput
        isBottomSheetTextInput
        multiline
        returnKeyType="done"
        submitBehavior="blurAndSubmit"
        placeholder={content.getString('footer.bottom_sheet_input.placeholder', 'Type your message')}
        value={text}
        onChangeText={type}
        onSubmitEditing={send}
      />
      <Markdown typo={Typography.SystemLabel} color={Color.TextSecondary}>
        {content.getLongString(
          'footer.bottom_sheet_input.body_bottom_text',
          'We will respond within several hours. If this is an emergency, see in-person care or dial 911.',
        )}
      </Markdown>
      <ZelkButton
        title={content.getString('footer.bottom_sheet_input.send_message_btn', 'Send message')}
        disabled={!maySend}
        onPress={send}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  body: { gap: Spacing.inGroup, paddingHorizontal: Spacing.margin, paddingVertical: Spacing.inCard },
  button: { marginTop: Spacing.inGroup },
});
