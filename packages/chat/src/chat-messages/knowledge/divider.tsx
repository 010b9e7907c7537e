import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '../../constants';
import { colorOverChat } from '../../utils/color-over-chat';

/** Comes with every answer, and shows once a further question has been asked. */
export function Divider({ isLastMessage }: BubbleProps<typeof UICanvasTypes.KNOWLEDGE_AGENT_DIVIDER>) {
  const color = colorOverChat(Color.TextSecondary);
  if (isLastMessage) return null;
  return (
    <View style={styles.row}>
      <View backgroundColor={color} style={styles.line} />
      <Text typo={Typography.InfoInfo} color={color}>
        {Container.getInstance(Ids.Content).getString('chat.knowledge_agent.divider.new_question', 'New question')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards },
  line: { flex: 1, height: 1, opacity: 0.4 },
});
