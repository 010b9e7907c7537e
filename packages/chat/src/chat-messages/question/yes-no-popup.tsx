import { StyleSheet, View } from 'react-native';
import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { NetworkMessageTypes } from '#/wire/src/chat';
import type { ServerOption } from '#/wire/src/messages/question';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { SideEffect } from '../../chat-infra/messages/message-type';
import { TAP_TO_RESPOND, type UISideEffectTypes } from '../../constants';
import { ChatStrings } from '../../utils/chat-strings';
import { resolveAppString } from './question-options';

/** The popup has to be answered: neither the back key nor a tap beside it closes it. */
export const yesNoPopupNavigation: SideEffect<typeof UISideEffectTypes.YES_NO_POPUP> = async (
  message,
  done,
  onAnswer,
) => {
  const value = await launchScreen<boolean>(({ resolve }) => {
    NavService.navigate(Routes.GenericPopup, {
      component: (popup: PopupContent) => <YesNoPopup {...popup} options={message.options} onChoice={resolve} />,
      componentProps: {},
      showClose: false,
      enableBackdropPress: false,
      enableBackPress: false,
    });
  }, 'canceled popup');
  done();
  onAnswer(message._id, { type: NetworkMessageTypes.ANSWER, data: { value } });
};

export interface PopupContent {
  closeDrawer?: () => void;
}

interface YesNoPopupProps extends PopupContent {
  options: ServerOption[];
  onChoice: (value: boolean) => void;
}

function YesNoPopup({ options: [yes, no], onChoice, closeDrawer }: YesNoPopupProps) {
  const choose = (value: boolean) => {
    onChoice(value);
    closeDrawer?.();
  };
  return (
    <View style={styles.body}>
      <Markdown textAlign="center" testID="yes.no.popup.prompt">
        {resolveAppString(yes?.prompt, yes?.contentContext)}
      </Markdown>
      <Button style={styles.button} testID={TAP_TO_RESPOND} onPress={() => choose(true)}>
        {resolveAppString(yes?.display) || ChatStrings.YES}
      </Button>
      <Button
        type={ButtonType.Secondary}
        colorOverride={Color.ButtonBlueText}
        style={styles.button}
        testID="yes_no_popup.no"
        onPress={() => choose(false)}
      >
        {resolveAppString(no?.display) || ChatStrings.NO}
      </Button>
    </View>
  );
}

/** A notice for "generic_popup", with one button that closes it. */
export function YesPopup({
  title,
  body,
  button,
  closeDrawer,
}: PopupContent & Partial<Record<'title' | 'body' | 'button', string>>) {
  return (
    <View style={styles.body}>
      {title ? (
        <Text role="heading" typo={Typography.SystemBold} align="center" testID="yes.popup.title">
          {title}
        </Text>
      ) : null}
      {body ? (
        <Text align="center" testID="yes.popup.body">
          {body}
        </Text>
      ) : null}
      <Button style={styles.button} testID={TAP_TO_RESPOND} onPress={closeDrawer}>
        {button}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { gap: Spacing.inCard, padding: Spacing.margin },
  button: { minHeight: 44 },
});
