import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { ProfileQuestion } from '#/wire/src/profile';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { useAnswer } from '../form-cache/use-answer';
import { showPopupWithContactInfoForNotEditableFields } from '../profile-utils/show-contact-popup';
import { stringAnswer } from '../profile-utils/string-answer';
import { DataRowEditable } from './data-row-editable';

interface QuestionRowProps {
  memberId: string;
  question: ProfileQuestion;
  isEditable: boolean;
  /** Only support can change the answer. */
  isDisabled?: boolean;
  required?: boolean;
}

/** A question of a group with its answer, which a press edits. */
export const QuestionRow = memo(function QuestionRow({
  memberId,
  question,
  isEditable,
  isDisabled,
  required,
}: QuestionRowProps) {
  const answer = useAnswer(memberId, question, question.title);
  const symbol = required && Container.getInstance(Ids.Content).getString('primary.care.general_info.required.symbol');
  return (
    <DataRowEditable
      {...answer}
      forbidInline
      question={question}
      isEditable={isEditable && !isDisabled}
      onPressDisabledEditingPersonalInfo={isDisabled ? showPopupWithContactInfoForNotEditableFields : undefined}
    >
      {() => (
        <DataRow
          name={question.title + (symbol || '')}
          value={stringAnswer(question, answer.value) || question.placeholder || question.set_value_cta}
        />
      )}
    </DataRowEditable>
  );
});

export function DataRow({ name, value }: { name: string; value: string | undefined }) {
  return (
    <View style={styles.row}>
      <Text typo={Typography.BodyMobile}>{name}</Text>
      <Text typo={Typography.BodyMobile} color={Color.ButtonBlueText}>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    // Large text puts the answer under its question.
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: Spacing.betweenCards,
    minHeight: 44,
    paddingVertical: Spacing.inGroup,
  },
});
