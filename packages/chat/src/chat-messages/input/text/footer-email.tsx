/*
 * Asks for an email address with the shared text field, checks its form and posts it. The text is
 * kept by useTypedAnswer just as it was typed; only the posted address is trimmed. An address in
 * the wrong form is refused, which shows the error and posts nothing, while skipping goes around
 * the check.
 */
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { isValidEmail } from '#/utils/src/forms/is-valid-email';
import { InputSubtypes } from '#/wire/src/chat';
import { InputArea } from '../input-area';
import type { TypedAreaProps } from '../typed-area-props';
import { useTypedAnswer } from '../use-typed-answer';
import { CoreFooterText } from './core-footer-text';
import { skipAnswer, textAnswer } from './text-answers';

/** By its `subType` the transport knows to sign the address up before it posts the answer. */
export function FooterEmail(props: TypedAreaProps) {
  const { data = {}, disableAutofocus, onAnswer } = props;
  const content = Container.getInstance(Ids.Content);
  const { text, type, isRefused, refuse } = useTypedAnswer(props);

  const submit = () => {
    const email = text.trim();
    if (!isValidEmail(email)) return refuse();
    onAnswer({ ...textAnswer(email, undefined), subType: InputSubtypes.EMAIL });
  };

  // CoreFooterText offers to skip only where it is given `onSkip`, so the handler is left
  // undefined for a question that must be answered.
  return (
    <InputArea infoText={data.infoText}>
      <CoreFooterText
        value={text}
        onChangeText={type}
        onSubmit={submit}
        onSkip={data.hasSkipButton ? () => onAnswer(skipAnswer(data)) : undefined}
        isValid={!isRefused}
        errorMessage={data.error || content.getString('common.invalidemail')}
        placeholder={data.placeholder || content.getString('chat.input.email')}
        keyboardType="email-address"
        autoComplete="email"
        autoCapitalize="none"
        autoFocus={!disableAutofocus}
      />
    </InputArea>
  );
}
