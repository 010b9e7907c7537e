/*
 * Shows the terms for connecting a health plan account and lets the member go on only while the
 * agreement is ticked. Approval leads to the plan's login, which gets onDone and calls it once the
 * accounts are connected. On success the login skips back two screens, taking this one away
 * together with itself. Going back from here reports to onCancel and leaves the route.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { RadioButton } from '#/common-components/src/form-inputs/radio-button';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { NavService } from '#/navigation/src/nav-service';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Button } from '#/zelkui/src/button/button';
import { Header } from '#/zelkui/src/header/header';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

/**
 * onDone is called by the login, not here, and only after the skip back, so it must not count on
 * this screen still being open.
 */
export interface PellorTOSParams {
  /** The accounts are connected. */
  onDone: () => void;
  /**
   * Called when the person goes back from the terms, just before the route is left.
   */
  onCancel?: () => void;
}

function TOS({ onDone, onCancel }: PellorTOSParams) {
  const content = Container.getInstance(Ids.Content);
  const leave = useLeaveOwnRoute();
  // Lives only as long as the screen and begins unticked, so whoever opens the terms again has to
  // agree again.
  const [isAgreed, setAgreed] = useState(false);
  const onBack = () => {
    onCancel?.();
    leave();
  };
  // Without this, the hardware button would bypass onBack and the caller would not hear of the
  // cancellation. Returning true keeps the default back action from following.
  useHardwareBack(() => {
    onBack();
    return true;
  });
  const onPressNext = () => {
    // Not awaited, so tracking does not hold up the navigation.
    void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.TRV_TOS_APPROVE);
    // No mode is passed, so the login takes 'associate' and connects the plan's account with the
    // current user. onCancel stays with this screen, since the login has no such parameter.
    NavService.navigate(Routes.PellorLogin, { onDone });
  };

  return (
    <Screen
      invert
      renderHeader={() => (
        <Header
          invert
          showBack
          onLeftIconPress={onBack}
          centerTitle={content.getString('pellor.onboarding.tos.headertitle')}
        />
      )}
    >
      <ScrollView testID="trv.tos" contentContainerStyle={styles.page}>
        <Icon name="PellorTOSHeader" style={styles.picture} />
        <Text typo={Typography.SystemBoldTitle} accessibilityRole="header">
          {content.getString('pellor.onboarding.tos.title')}
        </Text>
        <Markdown>{content.getLongString('pellor.onboarding.tos.body_1')}</Markdown>
        <Icon name="PellorTOSFooter" style={styles.picture} />
        <Markdown>{content.getLongString('pellor.onboarding.tos.body_2')}</Markdown>
        <RadioButton isMarkdown isSelected={isAgreed} onPress={() => setAgreed(!isAgreed)}>
          {content.getLongString('pellor.onboarding.tos.agree', '')}
        </RadioButton>
      </ScrollView>
      <View style={styles.footer}>
        <Button disabled={!isAgreed} onPress={onPressNext} testID="tos_approve_button" style={styles.approve}>
          {content.getString('common.approve')}
        </Button>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, padding: 24 },
  picture: { alignSelf: 'center', marginVertical: 8 },
  footer: { alignItems: 'center', padding: 16 },
  approve: { width: 155, minHeight: 44 },
});

/** What a member of the health plan agrees to before the plan's account is connected with theirs. */
export const PellorTOS = mapNavigationToProps(Routes.PellorTOS, ['onDone', 'onCancel'])(TOS);
