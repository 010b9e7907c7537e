import { StyleSheet } from 'react-native';
import { ChatBubble } from '#/common-components/src/chat-bubble/chat-bubble';
import { Spacing } from '#/theme/src/spacing';
import { shortLabel } from '#/zelkui/src/accessibility/short-label';
import { Color } from '#/zelkui/src/color';
import { hasLightChat } from '#/zelkui/src/style/has-light-chat';
import { Svg } from '#/zelkui/src/svg/svg';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '../../constants';
import { openCarePlanTab } from '../../utils/open-care-plan-tab';

/** Leads to the care plan that has changed: the chat's own, where the chat has a page for it. */
export function CarePlan(props: BubbleProps<typeof UICanvasTypes.CARE_PLAN_WIDGET>) {
  const { title, icon, button, member_id: memberId, showCarePlan } = props;
  // Where the chat is light, its bubbles are as pale as the label's own colour.
  const labelColor = hasLightChat() ? Color.ChatZelkText : Color.LabelBackground;
  return (
    <Touchable
      accessible
      accessibilityRole="button"
      accessibilityLabel={shortLabel(title ?? '')}
      testID="care_plan_message"
      style={styles.grows}
      onPress={() => showCarePlan() || openCarePlanTab(memberId)}
    >
      <ChatBubble style={styles.row}>
        <Svg source={{ uri: icon.url }} style={{ width: icon.width, height: icon.height }} />
        <Text typo={Typography.WebInfoBold} color={Color.ChatZelkText} style={styles.grows}>
          {title}
        </Text>
        <Text typo={Typography.WebLabelBold} color={labelColor}>
          {button.code}
        </Text>
      </ChatBubble>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  grows: { flex: 1 },
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.betweenCards,
    paddingHorizontal: Spacing.margin,
  },
});
