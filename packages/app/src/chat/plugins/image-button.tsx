import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { useTheme } from 'styled-components/native';
import type { BubbleProps } from '#/chat/src/chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '#/chat/src/constants';
import { launchWizard } from '#/chat/src/utils/question/launch-wizard';
import { Spacing } from '#/theme/src/spacing';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { hasAccount } from '../../store/user/user-selectors';
import { cardInChat } from './card-in-chat';

const log = createLogger('app/src/chat/plugins/image-button');

/** Opens a wizard beside the conversation, and answers nothing. Nobody is asked to sign up who has an account by now. */
export function ImageButton(props: BubbleProps<typeof UICanvasTypes.IMAGE_BUTTON>) {
  const { display, icon, valueHandler, chatId, getChatSessionData } = props;
  const backgroundColor = colorFromTheme(useTheme(), Color.BackgroundNotChat);
  const isSignedUp = useSelector(hasAccount);
  if (isSignedUp && valueHandler?.data === 'phoneSignup') return null;
  const onPress = () => {
    if (valueHandler?.type !== 'pass-through-dialog') return;
    const chat = { chatId, memberId: getChatSessionData().memberId, metadata: valueHandler.metadata };
    launchWizard(String(valueHandler.data), chat).catch((reason) => log.info('The wizard was left', reason));
  };
  return (
    <Touchable accessibilityRole="button" style={[cardInChat, styles.button, { backgroundColor }]} onPress={onPress}>
      {icon ? <Icon name={icon} size={64} /> : null}
      <Text typo={Typography.SystemBold} align="center">
        {display}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', gap: Spacing.inGroup, padding: Spacing.inCard },
});
