import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { FamilyInstance, ProfileQuestion } from '#/wire/src/profile';
import { Color } from '#/zelkui/src/color';
import { Page } from '#/zelkui/src/page/page';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { StateWithMeFormCache } from '../form-cache/me-form-cache';
import { answerOf, useAnswer } from '../form-cache/use-answer';
import { stringAnswer, yearOf } from '../profile-utils/string-answer';
import { DataRowEditable } from '../rows/data-row-editable';
import { TextButton } from '../rows/text-button';

interface FamilyInstanceFormProps {
  instance: FamilyInstance;
  memberId: string;
  /** What is edited, for analytics. */
  object: string | undefined;
  /** The question whose editor opens at once. */
  questionId?: string;
  onOpenRow: () => void;
  onRemove: () => void;
}

/** An entry's questions. One row is open at a time, and the first two bound each other as a start and an end. */
export function FamilyInstanceForm({
  instance,
  memberId,
  object,
  questionId,
  onOpenRow,
  onRemove,
}: FamilyInstanceFormProps) {
  const { items = [] } = instance;
  const start = useYear(memberId, items[0]);
  const end = useYear(memberId, items[1]);
  const bounds = [end && { max: end }, start && { min: start }];
  const closeOpenRow = useRef<() => void>(undefined);

  const onExpand = (close: () => void) => {
    onOpenRow();
    closeOpenRow.current?.();
    closeOpenRow.current = close;
  };

  return (
    <Page bounces={false} gap={Spacing.betweenFields}>
      <View style={styles.heading}>
        <Text typo={Typography.H2Mobile} accessibilityRole="header" style={styles.title}>
          {instance.title}
        </Text>
        {instance.remove_from_family && (
          <TextButton
            title={
              instance.remove_button_title || Container.getInstance(Ids.Content).getString('common.remove', 'Remove')
            }
            colorOverride={Color.VensaTextError}
            onPress={onRemove}
          />
        )}
      </View>
      {items.map((question, position) => (
        <FormRow
          key={question.id}
          question={{ ...question, ...(bounds[position] || {}) }}
          expandedByDefault={question.id === questionId}
          {...{ memberId, object, onExpand }}
        />
      ))}
    </Page>
  );
}

function useYear(memberId: string, question: ProfileQuestion | undefined): number | undefined {
  return useSelector((state: StateWithMeFormCache) => question && yearOf(answerOf(state, memberId, question)));
}

interface FormRowProps extends Pick<FamilyInstanceFormProps, 'memberId' | 'object'> {
  question: ProfileQuestion;
  expandedByDefault: boolean;
  onExpand: (close: () => void) => void;
}

function FormRow({ memberId, object, ...row }: FormRowProps) {
  const theme = useTheme();
  const { question } = row;
  const answer = useAnswer(memberId, question, object);
  const text = stringAnswer(question, answer.value);
  return (
    <DataRowEditable {...row} {...answer}>
      {(inlineEditor) => (
        <>
          <Text typo={Typography.SystemLabel} color={Color.TextSecondary}>
            {question.title}
          </Text>
          {inlineEditor ?? (
            <View style={[styles.answer, { borderColor: colorFromTheme(theme, Color.Gray40) }]}>
              <Text color={text ? Color.TextGeneral : Color.GeneralPlaceholder}>
                {text || question.placeholder || question.set_value_cta}
              </Text>
            </View>
          )}
        </>
      )}
    </DataRowEditable>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards },
  title: { flex: 1 },
  answer: { justifyContent: 'center', minHeight: 44, borderBottomWidth: 1 },
});
