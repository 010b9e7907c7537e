import { ScrollView, StyleSheet } from 'react-native';
import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { NetworkMessageTypes } from '#/wire/src/chat';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Svg } from '#/zelkui/src/svg/svg';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { SideEffect } from '../../chat-infra/messages/message-type';
import type { UISideEffectTypes } from '../../constants';
import type { PopupPage } from './popup-converter';

const goHome = () => NavService.navigate(Routes.HomeTab);

/** Every way out but the confirming button leaves the chat. */
export const popupNavigation: SideEffect<typeof UISideEffectTypes.POPUP> = async (message, done, onAnswer) => {
  const isConfirmed = await launchScreen<boolean>(({ resolve }) => {
    NavService.navigate(Routes.GenericPopup, {
      component: () => <PedsEarInfectionPopup {...message} onConfirm={() => resolve(true)} />,
      closeDrawer: goHome,
    });
  }, 'canceled popup').catch(() => false);
  if (isConfirmed) onAnswer(message._id, { type: NetworkMessageTypes.POPUP, data: { consent: true } });
  done();
};

function PedsEarInfectionPopup({ imageUrl, texts, onConfirm }: PopupPage & { onConfirm: () => void }) {
  const leave = useLeaveOwnRoute();
  const confirm = () => {
    onConfirm();
    leave();
  };
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text role="heading" typo={Typography.H3Mobile} align="center">
        {texts.title}
      </Text>
      <Markdown textAlign="center">{texts.firstParagraph}</Markdown>
      {imageUrl ? <Svg source={{ uri: imageUrl }} style={styles.picture} /> : null}
      <Markdown textAlign="center">{texts.secondParagraph}</Markdown>
      <Button
        type={ButtonType.chatItemCta}
        style={styles.button}
        testID="peds.ear.infection.popup.component.popu.ok.button"
        onPress={confirm}
      >
        {texts.cta || Container.getInstance(Ids.Content).getString('common.continue', 'Continue')}
      </Button>
      {texts.secondaryButton ? (
        <Button type={ButtonType.chatItemCta} invert style={styles.button} onPress={goHome}>
          {texts.secondaryButton}
        </Button>
      ) : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: Spacing.inCard, padding: Spacing.margin },
  picture: { alignSelf: 'center', width: 120, height: 120 },
  button: { minHeight: 44 },
});
