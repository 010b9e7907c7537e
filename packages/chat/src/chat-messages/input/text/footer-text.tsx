import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { trimTextSpaces } from '#/utils/src/forms/trim-text-spaces';
import { validateName } from '#/utils/src/forms/validators';
import { InputSubtypes } from '#/wire/src/chat';
import { InputArea } from '../input-area';
import type { TypedAreaProps } from '../typed-area-props';
import { useTypedAnswer } from '../use-typed-answer';
import { CoreFooterText } from './core-footer-text';
import { isNumber, type Photo, skipAnswer, textAnswer } from './text-answers';

/** The field for a name, a number or a description. */
export function FooterText(props: TypedAreaProps) {
  const { subtype, data = {}, virtualDoctor, disableAutofocus, onAnswer } = props;
  const { infoText, error, multiline, disableAnswerAnimation } = data;
  const { text, type, isRefused, refuse } = useTypedAnswer(props);
  const isName = data.sideEffect === 'saveName';
  const isBadNumber = subtype === InputSubtypes.NUMBER && text !== '' && !isNumber(text);

  const submit = (photo?: Photo) => {
    const typed = isName ? (trimTextSpaces(text) ?? '') : text;
    const isValid = isName ? validateName(typed) : typed.trim() !== '' && !isBadNumber;
    if (!isValid && !virtualDoctor) return refuse();
    onAnswer({ ...textAnswer(typed, virtualDoctor, photo), disableAnswerAnimation });
    if (isName) Container.getInstance(Ids.UserManage).updateUser({ name: typed });
    type('');
  };

  return (
    <InputArea infoText={infoText}>
      <CoreFooterText
        value={text}
        onChangeText={type}
        onSubmit={submit}
        onSkip={data.hasSkipButton ? () => onAnswer(skipAnswer(data)) : undefined}
        isValid={!isRefused && !isBadNumber}
        errorMessage={error}
        virtualDoctor={virtualDoctor}
        placeholder={data.placeholder}
        keyboardType={data.keyboardType}
        multiline={multiline}
        limit={data.maxLength ?? (multiline ? 300 : 100)}
        autoCapitalize={isName ? 'words' : undefined}
        autoCorrect={virtualDoctor === true}
        autoFocus={!disableAutofocus}
      />
    </InputArea>
  );
}
