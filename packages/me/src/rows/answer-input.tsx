import { useState } from 'react';
import { StatefulSelectInput } from '#/common-components/src/form-inputs/stateful-select-input';
import type { ProfileOption, ProfileQuestion } from '#/wire/src/profile';
import { DateInput } from '#/zelkui/src/date-input/date-input';
import { DecoratedTextInput } from '#/zelkui/src/decorated-text-input/decorated-text-input';
import { dayOf } from '../profile-utils/string-answer';

export interface AnswerInputProps {
  question: ProfileQuestion;
  /** Texts and dates take it once, and then keep what is entered. */
  value: unknown;
  onValueChange?: (value: unknown) => void;
  autoFocus?: boolean;
}

/** The editor of a question. Kinds that have a picker screen have none. */
export function AnswerInput(props: AnswerInputProps) {
  switch (props.question.editType) {
    case 'select':
      return <SelectAnswer {...props} />;
    case 'text':
      return <TextAnswer {...props} />;
    case 'date':
      return <DateAnswer {...props} />;
    default:
      return null;
  }
}

function SelectAnswer({ question: { options = [], variant, isSingleChoice }, value, onValueChange }: AnswerInputProps) {
  const choice = {
    options,
    variant,
    onValueChange,
    identity: (option: ProfileOption) => option.value,
    title: (option: ProfileOption) => option.title,
  };
  if (isSingleChoice) return <StatefulSelectInput isSingleChoice value={value} {...choice} />;
  return <StatefulSelectInput value={Array.isArray(value) ? value : []} {...choice} />;
}

function TextAnswer({ question, value, onValueChange, autoFocus }: AnswerInputProps) {
  const [text, setText] = useState(typeof value === 'string' ? value : '');
  return (
    <DecoratedTextInput
      accessibilityLabel={question.title}
      placeholder={question.placeholder}
      autoCorrect
      autoFocus={autoFocus}
      value={text}
      onChangeText={(typed) => {
        setText(typed);
        onValueChange?.(typed);
      }}
    />
  );
}

function DateAnswer({ question: { title, min, max }, value, onValueChange }: AnswerInputProps) {
  const [date, setDate] = useState(dayOf(value));
  return (
    <DateInput
      accessibilityLabel={title}
      value={date}
      suggestedDate={new Date()}
      minimumDate={min ? new Date(min, 0, 1) : undefined}
      maximumDate={max ? new Date(max, 11, 31) : undefined}
      onChange={(day) => {
        setDate(day);
        onValueChange?.(day ? { year: day.getFullYear(), month: day.getMonth() + 1, day: day.getDate() } : null);
      }}
    />
  );
}
