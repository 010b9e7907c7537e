import { NavigationRouteContext } from '@react-navigation/core';
import { useContext, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { leaveOwnRoute, replaceOwnRoute } from '#/navigation/src/leave-own-route';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { Spacing } from '#/theme/src/spacing';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { CloseButton } from '#/zelkui/src/dialog/close-button';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Svg } from '#/zelkui/src/svg/svg';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { Screen } from '../screen/screen';

function UrgentCareWelcome({ chatId }: { chatId: string }) {
  const content = Container.getInstance(Ids.Content);
  const analytics = Container.getInstance(Ids.Analytics);
  const routeKey = useContext(NavigationRouteContext)?.key;
  const illustration = content.getAppPicImageUrlEx('UC.Welcome.Illustration')?.url;

  useEffect(() => void analytics.trackScreenView(ScreenViewTargets.UC_WELCOME_SCREEN_VIEWED), [analytics]);

  const dismiss = () => {
    void analytics.trackButtonPress(ButtonPressTargets.UC_WELCOME_SCREEN_DISMISSED);
    leaveOwnRoute(routeKey);
  };
  const openChat = () => {
    void analytics.trackButtonPress(ButtonPressTargets.UC_WELCOME_SCREEN_GET_STARTED);
    replaceOwnRoute(routeKey, Routes.AppChat, { chatId });
  };

  return (
    <Screen invert testID="urgent_care_welcome">
      <View style={styles.closeRow}>
        <CloseButton onPress={dismiss} />
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <Markdown textAlign="center">{content.getString('UCwelcomeScreen.header')}</Markdown>
        {illustration && <Svg source={{ uri: illustration }} style={styles.illustration} />}
        <View style={styles.words}>
          <Text typo={Typography.WebH3} color={Color.TextGeneral} align="center" accessibilityRole="header">
            {content.getString('homePage.notifier.purchased_zelkmd.welcome')}
          </Text>
          <Text typo={Typography.WebBody} color={Color.TextSecondary} align="center">
            {content.getString('UCwelcomeScreen.body')}
          </Text>
        </View>
      </ScrollView>
      <Button type={ButtonType.chatItemCta} style={styles.button} onPress={openChat}>
        {content.getString('treatment.welcomeScreen.preshare.buttonText')}
      </Button>
    </Screen>
  );
}

/** Welcomes a member who began an urgent-care chat on the website, and leads on into that chat. */
export const UrgentCareWelcomeScreen = mapNavigationToProps(Routes.UrgentCareWelcomeScreen, ['chatId'])(
  UrgentCareWelcome,
);

const styles = StyleSheet.create({
  closeRow: { alignItems: 'flex-end', padding: Spacing.margin },
  content: { gap: 32, paddingHorizontal: Spacing.margin },
  illustration: { alignSelf: 'center', width: 280, height: 220 },
  words: { gap: 8 },
  button: { minHeight: 48, margin: Spacing.margin },
});
