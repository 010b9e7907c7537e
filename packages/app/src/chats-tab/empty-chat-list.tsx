import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';

/** The main edition's offer to start a first chat. */
export function EmptyChatList({ onPressStartChat }: { onPressStartChat: () => void }) {
  const content = Container.getInstance(Ids.Content);
  const borderColor = colorFromTheme(useTheme(), Color.GreenBorder);
  return (
    <View style={styles.column}>
      <Icon name="pcChatZidiruIcon" style={styles.picture} />
      <View style={styles.texts}>
        <Text accessibilityRole="header" typo={Typography.H3Mobile} align="center">
          {content.getString('tab.chats.empty-list.title', 'You haven’t started any chats yet.')}
        </Text>
        <Text typo={Typography.BodyMobile} color={Color.TextSecondary} align="center">
          {content.getString(
            'tab.chats.check_symptoms.subtitle',
            'Check symptoms and access clinicians 24/7 for urgent needs',
          )}
        </Text>
      </View>
      <Touchable accessibilityRole="button" onPress={() => onPressStartChat()}>
        <View backgroundColor={Color.Green90} style={[styles.button, { borderColor }]}>
          <Text typo={Typography.ButtonLabel} color={Color.PrimaryBlue} align="center">
            {content.getString('tab.chats.tab.chats.empty-list.button', 'Start an urgent care chat')}
          </Text>
        </View>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, justifyContent: 'center', gap: Spacing.underHeader, padding: Spacing.margin },
  picture: { alignSelf: 'center', width: 160 },
  texts: { gap: Spacing.inGroup },
  button: {
    justifyContent: 'center',
    minHeight: 52,
    paddingHorizontal: Spacing.inCard,
    borderWidth: 1,
    borderRadius: 8,
  },
});
