import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import type { SubmitResult } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { isValidEmail } from '#/utils/src/forms/is-valid-email';
import { toMarkdown } from '#/utils/src/text/to-markdown';
import { Color } from '#/zelkui/src/color';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { ValueRow } from './rows-screen';
import { alertEmailResult } from './submit-email';

interface EmailFieldProps {
  verifiedEmail?: string;
  /** The address last submitted, which stays the same once it is verified. */
  unVerifiedEmail?: string;
  submitEmail: (address: string) => Promise<SubmitResult>;
  disabled?: boolean;
}

/** The row with the e-mail address, which turns into a field to change it. */
export function EmailField({ verifiedEmail, unVerifiedEmail, submitEmail, disabled = false }: EmailFieldProps) {
  const content = Container.getInstance(Ids.Content);
  const [draft, setDraft] = useState<{ text: string; problem?: string }>();
  const isSending = useRef(false);
  const title = content.getString('common.email');
  const address = unVerifiedEmail || verifiedEmail;

  const send = async (to: string, onResult: (result: SubmitResult) => void) => {
    if (isSending.current) return;
    isSending.current = true;
    const result = await submitEmail(to);
    isSending.current = false;
    onResult(result);
  };

  const submit = (text: string) => {
    if (!isValidEmail(text)) return setDraft({ text, problem: content.getString('auth.email.notvalid') });
    void send(text, (result) =>
      setDraft(
        result.isSuccess || text === verifiedEmail
          ? undefined
          : { text, problem: result.alert?.message || result.alert?.title },
      ),
    );
  };

  const edit = () => {
    void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.EMAIL);
    setDraft({ text: address ?? '' });
  };

  if (disabled)
    return (
      <ValueRow testID="email.static" title={title} rightTitle={address || content.getString('account.not_given')} />
    );
  if (draft) {
    return (
      <FormField
        testID="email.editable"
        label={title}
        status={draft.problem ? 'error' : undefined}
        statusText={draft.problem}
        autoFocus
        autoCapitalize="none"
        keyboardType="email-address"
        textContentType="emailAddress"
        returnKeyType="done"
        blurOnSubmit={false}
        placeholder={address}
        value={draft.text}
        onChangeText={(text) => setDraft({ text })}
        onSubmitEditing={() => submit(draft.text.trim())}
        onBlur={() => {
          // A refused address stays, with its reason, until the member has changed it.
          if (!isSending.current && !draft.problem) setDraft(undefined);
        }}
        style={styles.field}
      />
    );
  }
  return (
    <View>
      <ValueRow
        testID="email.static"
        title={title}
        buttonTitle={address || content.getString('common.add')}
        buttonTestId="email.static.input"
        onButtonPress={edit}
      />
      {!!unVerifiedEmail && unVerifiedEmail !== verifiedEmail && (
        <Touchable
          accessibilityRole="button"
          style={styles.footer}
          onPress={() => void send(unVerifiedEmail, alertEmailResult)}
        >
          <Markdown typo={Typography.SystemLabel} color={Color.VensaTextError}>
            {verifiedEmail
              ? content.getString('auth.email.isentyouemail.with_tap', undefined, {
                  email: toMarkdown(unVerifiedEmail),
                })
              : content.getString('auth.email.initial.notverified.with_tap')}
          </Markdown>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { marginVertical: Spacing.betweenFields },
  footer: { minHeight: 44, marginBottom: Spacing.inGroup },
});
