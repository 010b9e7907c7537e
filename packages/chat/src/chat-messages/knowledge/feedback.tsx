import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { ThumbsUpIcon } from '#/zelkui/src/vector-icons/thumbs-up-icon';
import { colorOverChat } from '../../utils/color-over-chat';

const UP = ButtonPressTargets.KNOWLEDGE_AGENT_FEEDBACK_THUMBS_UP;
const DOWN = ButtonPressTargets.KNOWLEDGE_AGENT_FEEDBACK_THUMBS_DOWN;

/** Whether an answer helped. Only analytics hears of it. */
export function Feedback() {
  const content = Container.getInstance(Ids.Content);
  const color = colorOverChat(Color.TextSecondary);
  const [choice, setChoice] = useState<string>();

  const choose = (target: string) => {
    setChoice(target === choice ? undefined : target);
    if (target !== choice) void Container.getInstance(Ids.Analytics).trackButtonPress(target, { button_name: target });
  };
  const thumb = (target: string, label: string | undefined) => (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      accessibilityState={{ checked: choice === target }}
      style={[styles.thumb, target === DOWN && styles.turned]}
      onPress={() => choose(target)}
    >
      <ThumbsUpIcon color={color} isFull={choice === target} />
    </Touchable>
  );

  return (
    <View style={styles.row}>
      <Text typo={Typography.SystemInfo} color={color} style={styles.question}>
        {content.getString('chat.knowledge_agent.divider.feedback')}
      </Text>
      {thumb(UP, content.getString('chat.knowledge_agent.feedback.helpful'))}
      {thumb(DOWN, content.getString('chat.knowledge_agent.feedback.not_helpful'))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  question: { flexShrink: 1, marginEnd: Spacing.inGroup },
  thumb: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  turned: { transform: [{ rotate: '180deg' }] },
});
