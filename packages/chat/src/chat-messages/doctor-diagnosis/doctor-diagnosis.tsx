import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { ChatCard } from '#/common-components/src/chat-cards/chat-card';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '../../constants';
import type { DiagnosedCondition } from './doctor-diagnosis-converter';

const OPENING_WORDS = 15;

/** The conditions that a clinician has confirmed. Each opens its pages. */
export function DoctorDiagnosis({ chatId, results, subtitle }: BubbleProps<typeof UICanvasTypes.DOCTOR_DIAGNOSIS>) {
  return (
    <ChatCard style={styles.card}>
      {results.map((itemData, index) => (
        <Fragment key={itemData.conditionId}>
          {index > 0 && <View height={1} backgroundColor={Color.GeneralSubtle} />}
          <DoctorResultMessageItem {...{ chatId, itemData, subtitle }} />
        </Fragment>
      ))}
    </ChatCard>
  );
}

interface ItemProps {
  chatId: string | undefined;
  itemData: DiagnosedCondition;
  subtitle: string | undefined;
}

function DoctorResultMessageItem({ chatId, itemData, subtitle }: ItemProps) {
  const { name, secCard, conditionId, allConditions } = itemData;
  const opening = secCard && `${secCard.split(' ').slice(0, OPENING_WORDS).join(' ')}...`;
  return (
    <Touchable
      testID="doctor_result_message"
      accessibilityRole="button"
      style={styles.row}
      // Without how severe the interview found it: what a clinician has confirmed and named is not concealed.
      onPress={() => NavService.navigate(Routes.PttPtv, { chatId, conditionId, condition: name, allConditions })}
    >
      <View style={styles.texts}>
        <Text typo={Typography.BodyMobileBold} numberOfLines={2}>
          {name}
        </Text>
        <Text testID="doctor_message_subtitle" typo={Typography.InfoInfo} color={Color.GeneralGood} numberOfLines={1}>
          {subtitle || Container.getInstance(Ids.Content).getString('zelkmd.chat.confirmedByDoctor')}
        </Text>
        <Markdown testID="doctor_message_description" typo={Typography.InfoInfo} numberOfLines={3}>
          {opening}
        </Markdown>
      </View>
      <Icon name="chevron" size={20} flipRTL color={Color.TextSecondary} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: Spacing.inCard },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards, paddingVertical: Spacing.inCard },
  texts: { flex: 1, gap: Spacing.tight },
});
