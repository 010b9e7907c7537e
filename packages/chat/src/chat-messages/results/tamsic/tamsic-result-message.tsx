import { StyleSheet, View } from 'react-native';
import { ChatCard } from '#/common-components/src/chat-cards/chat-card';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import type { BubbleProps } from '../../../chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '../../../constants';
import { resolveAppString } from '../../question/question-options';

/** Stays in the chat as the way back to the result's screen. */
export function TamsicResultMessage({ result, ctaData }: BubbleProps<typeof UICanvasTypes.TAMSIC_RESULT>) {
  const { title, longDescription, risk } = result;
  return (
    <ChatCard testID="corona.result_message">
      <Touchable
        accessibilityRole="button"
        style={styles.row}
        onPress={() => NavService.navigate(Routes.CovidResult, { title, longDescription, risk, ctaData })}
      >
        <View style={styles.texts}>
          <Text typo={Typography.BodyMobileBold} numberOfLines={2}>
            {resolveAppString(result.cardTitle)}
          </Text>
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary} numberOfLines={1}>
            {resolveAppString(result.subtitle)}
          </Text>
          <Markdown typo={Typography.BodyMobile} numberOfLines={3}>
            {resolveAppString(result.shortDescription)}
          </Markdown>
        </View>
        <Icon name="chevron" orientation="right" flipRTL color={Color.TextGeneral} />
      </Touchable>
    </ChatCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards, padding: Spacing.inCard },
  texts: { flex: 1, gap: Spacing.tight },
});
