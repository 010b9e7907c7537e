import { StyleSheet, View } from 'react-native';
import { CHAT_CARD_RADIUS, ChatCard } from '#/common-components/src/chat-cards/chat-card';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { ActionCardTypes } from '#/wire/src/chat';
import { Color } from '#/zelkui/src/color';
import { Svg } from '#/zelkui/src/svg/svg';
import { Text, type TextProps } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '../../constants';
import { RiskPill } from './risk';

type Props = BubbleProps<typeof UICanvasTypes.ACTION_CARD>;

const MESSAGE_TOP_BOTTOM_MARGIN = 20;

/** Stays free below the texts of a card that has no picture of its own. */
const DEFAULT_SPACE = 200;

/** Sums up an assessment, and opens all of it. */
export function ActionCard(props: Props) {
  const isFollowup = props.subtype === ActionCardTypes.ASSESSMENT_FOLLOWUP_RESULT;
  return isFollowup ? <AssessmentFollowupResultCard {...props} /> : <AssessmentResultCard {...props} />;
}

function AssessmentResultCard({ data, ctaData, chatId, contentContext }: Props) {
  const { conditionId, cardImage, headerImage } = data;
  const picture = cardImage ?? headerImage;
  const open = () =>
    conditionId
      ? NavService.navigate(Routes.PttPtv, {
          chatId,
          conditionId,
          zelkmdPromoData: ctaData,
          contentContext,
          fromIRR: false,
        })
      : NavService.navigate(Routes.AssessmentResult, { data, ctaData, hideRisk: true });
  return (
    <ChatCard testID="assessment.result_card" style={[styles.card, styles.result]}>
      {picture && (
        <View aria-hidden style={styles.ground}>
          <Svg source={{ uri: picture.url }} style={{ aspectRatio: picture.width / picture.height || undefined }} />
        </View>
      )}
      <Touchable
        testID="assessment.result_card.touchable"
        accessibilityRole="button"
        style={styles.texts}
        onPress={open}
      >
        <Text typo={Typography.H3Mobile} align="center">
          {data.cardTitle}
        </Text>
        <Text typo={Typography.BodyMobile} align="center" numberOfLines={6} style={styles.description}>
          {data.shortDescription}
        </Text>
        <ActionText>{data.actionText}</ActionText>
        <View testID="assessment.result_card.spacer" style={{ height: cardImage?.height ?? DEFAULT_SPACE }} />
      </Touchable>
    </ChatCard>
  );
}

function AssessmentFollowupResultCard({ data, ctaData }: Props) {
  return (
    <ChatCard testID="assessment_followup.result_card" style={styles.card}>
      <Touchable
        testID="assessment_followup.result_card.touchable"
        accessibilityRole="button"
        style={styles.followup}
        onPress={() => NavService.navigate(Routes.AssessmentResult, { data, ctaData })}
      >
        <View style={styles.heading}>
          <Text typo={Typography.H3Mobile} align="center" numberOfLines={2}>
            {data.cardTitle}
          </Text>
          <RiskPill data={data} />
        </View>
        <Text typo={Typography.BodyMobile} align="center" numberOfLines={3}>
          {data.shortDescription}
        </Text>
        <ActionText>{data.actionText}</ActionText>
      </Touchable>
    </ChatCard>
  );
}

function ActionText(text: TextProps) {
  return (
    <Text typo={Typography.BodyMobileBold} color={Color.ButtonBlueText} align="center" numberOfLines={1} {...text} />
  );
}

const styles = StyleSheet.create({
  card: { marginVertical: MESSAGE_TOP_BOTTOM_MARGIN },
  result: { minHeight: 266 },
  ground: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    overflow: 'hidden',
    borderRadius: CHAT_CARD_RADIUS,
  },
  texts: { flexGrow: 1, alignItems: 'center', gap: Spacing.inGroup, paddingTop: Spacing.underHeader },
  description: { maxWidth: '85%' },
  followup: { alignItems: 'center', gap: Spacing.margin, padding: Spacing.underHeader },
  heading: { alignItems: 'center', gap: Spacing.betweenCards },
});
