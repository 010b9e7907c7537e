import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { type InputProps, TextInput } from '#/zelkui/src/text-input/text-input';
import { Typography } from '#/zelkui/src/typography';
import { textOf } from '../store/selection';
import { QuestionFrame, SubmitButton } from './question-frame';
import type { QuestionProps } from './question-props';

interface TypedProps extends QuestionProps {
  onValueChanged: (text: string) => void;
}

export function FreeTextQuestion(props: TypedProps) {
  const content = Container.getInstance(Ids.Content);
  const placeholder = content.getString('questionnaires.freeText.placeholder', 'Add a comment here');
  return <TypedQuestion {...props} field={{ placeholder, multiline: true, style: styles.lines }} />;
}

/** The answer is sent as typed; the server says whether it is a number. */
export function NumericQuestion({ question, ...props }: TypedProps) {
  const placeholder = Container.getInstance(Ids.Content).getString('questionnaires.number.placeholder');
  const field = { placeholder, keyboardType: 'numeric' } as const;
  return <TypedQuestion {...props} question={{ ...question, pre_messages: undefined }} field={field} />;
}

function TypedQuestion({ field, ...props }: TypedProps & { field: InputProps }) {
  const text = textOf(props.selectedAnswers);
  const borderColor = colorFromTheme(useTheme(), Color.QuestionnaireInputBorder);
  return (
    <QuestionFrame
      {...props}
      footer={<SubmitButton disabled={props.isLoading || !text} onPress={props.onAnswerSubmit} />}
    >
      <TextInput
        {...field}
        autoFocus
        accessibilityLabel={props.question.content}
        typo={Typography.BodyMobile}
        placeholderColor={Color.TextSecondary}
        returnKeyType="done"
        submitBehavior="blurAndSubmit"
        value={text}
        onChangeText={props.onValueChanged}
        style={[styles.field, { borderColor }, field.style]}
      />
    </QuestionFrame>
  );
}

const styles = StyleSheet.create({
  field: { minHeight: 54, paddingHorizontal: Spacing.inCard, borderWidth: 1, borderRadius: 6 },
  lines: { minHeight: 150, maxHeight: 220 },
});
