/*
 * Asks for a year with the shared text field and posts it as a number. What is typed loses
 * everything but its digits before useTypedAnswer stores it, so submit converts plain digits. A
 * year outside the patient's life is refused, which turns the field invalid and shows the error
 * text; nothing is posted then.
 */
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { InputSubtypes, NetworkMessageTypes } from '#/wire/src/chat';
import { InputArea } from '../input-area';
import { CoreFooterText } from '../text/core-footer-text';
import type { TypedAreaProps } from '../typed-area-props';
import { useTypedAnswer } from '../use-typed-answer';
import { birthOf } from './birth-of';

/** A year of the patient's life. Its subtype reaches the transport through `contentful` alone. */
export function FooterYear(props: TypedAreaProps) {
  const { data = {}, patientId, disableAutofocus, onAnswer } = props;
  const content = Container.getInstance(Ids.Content);
  const { text, type, isRefused, refuse } = useTypedAnswer(props);

  const submit = () => {
    // Short entries need no check of their own: "15" becomes 15, which is below the birth year.
    const year = Number(text);
    // The birth year and the current year are both accepted. The current year is read on
    // submitting.
    if (year < birthOf(patientId).getFullYear() || year > new Date().getFullYear()) return refuse();
    const contentful = { subtype: InputSubtypes.YEAR };
    onAnswer({ type: NetworkMessageTypes.ANSWER, data: { value: year, display: text }, contentful });
  };

  return (
    <InputArea infoText={data.infoText}>
      <CoreFooterText
        value={text}
        onChangeText={(typed) => type(typed.replace(/\D/g, ''))}
        onSubmit={submit}
        isValid={!isRefused}
        errorMessage={data.error || content.getString('chat.input.year.invalid')}
        placeholder={data.placeholder || content.getString('chat.input.year')}
        keyboardType="number-pad"
        maxLength={4}
        autoFocus={!disableAutofocus}
      />
    </InputArea>
  );
}
