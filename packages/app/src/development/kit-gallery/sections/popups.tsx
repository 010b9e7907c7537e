// A development build reloads the page when it fetches code without the bundler's server, so the sheet comes along.
import '#/zelkui/src/bottom-sheet/bottom-sheet';

import { NavigationContext } from '@react-navigation/core';
import { useContext } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { commonScreens } from '#/common-components/src/common-screens';
import { NavService } from '#/navigation/src/nav-service';
import { NavigationContainer } from '#/navigation/src/navigation-container';
import { RootNavigator } from '#/navigation/src/root-navigator';
import type { Destination } from '#/navigation/src/route-params';
import { Routes } from '#/services/src/routes';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { popupScreens } from '#/zelkui/src/popup-screens';
import { Text } from '#/zelkui/src/text/text';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { commonSamples } from '../common-samples';
import type { Section } from '../section';

/**
 * One paragraph with bold text in it, used alone for short popups and repeated for long ones.
 */
const body =
  'Your clinician reads your answers **before the visit**, so you do not have to repeat them. You can change them until it starts.';
/**
 * Builds 14 numbered paragraphs, from "1." to "14." since the index starts at 0. The blank lines
 * between them keep them apart in markdown.
 */
const terms = Array.from({ length: 14 }, (_, index) => `${index + 1}. ${body}`).join('\n\n');

/**
 * Content for both the generic popup and the generic modal. It closes through whichever callback
 * its host passes, with `closeDrawer` winning if both are there. It must be defined above
 * `samples`, which reads it at load.
 */
const Choices = ({ closeDrawer, dismiss }: { closeDrawer?: () => void; dismiss?: () => void }) => (
  <View style={styles.choices}>
    <Text>Did the pain start suddenly?</Text>
    <ZelkButton title="Yes" onPress={closeDrawer ?? dismiss} />
    <ZelkButton title="No" variant={ButtonVariant.Outlined} onPress={closeDrawer ?? dismiss} />
  </View>
);

/**
 * Shared by the small popup's own sample and by the second button of the first popup modal, so a
 * change here shows in both.
 */
const leaving = {
  title: 'Leave without a time?',
  body: 'We keep your answers, so you can book later.',
  showClose: true,
  cancelTitle: 'Return to scheduling',
  submitTitle: 'Leave',
  onSubmit: () => {},
};

/**
 * Maps a button's label to a route and the params to open it with. The labels also serve as React
 * keys. The common samples are spread last, so one with the same label would replace an entry
 * above it.
 */
const samples: Record<string, Destination> = {
  'Popup modal': [
    Routes.PopupModal,
    {
      title: 'Cancel this visit?',
      body,
      showClose: true,
      enableBackdropPress: true,
      bodyTextAlignment: 'center',
      primaryButtonTitle: 'Keep the visit',
      secondaryButtonTitle: 'Cancel it',
      // The popup hands its own `close` to the handler, and it is the handler that decides to call
      // it.
      onPressPrimary: (close: () => void) => close(),
      // Goes on to a second popup without calling `close`, which shows one popup opened from
      // another.
      onPressSecondary: () => NavService.navigate(Routes.SmallPopupModal, leaving),
    },
  ],
  'Popup modal that must be answered': [
    Routes.PopupModal,
    {
      title: 'New terms of use',
      body: terms,
      isStickyCTA: true,
      primaryButtonTitle: 'Accept',
      // This sample sets neither `showClose` nor `enableBackdropPress`, so accepting is the way
      // out that it offers.
      onPressPrimary: (close: () => void) => close(),
    },
  ],
  'Popup modal from the bottom': [
    Routes.PopupModal,
    { body, showClose: true, enableBackdropPress: true, showFromBottom: true, bodyTextColorOverride: Color.TextAdmin },
  ],
  'Small popup': [Routes.SmallPopupModal, leaving],
  'Small popup with one button': [
    Routes.SmallPopupModal,
    { title: 'That code has expired', submitTitle: 'Send another', onSubmit: () => {} },
  ],
  'Popup drawer': [
    Routes.PopupDrawer,
    {
      title: 'Why we ask for a photo of your ID',
      body,
      submitTitle: 'Got it',
      withTopBorder: true,
      onSubmit: (close: () => void) => close(),
    },
  ],
  'Generic popup': [
    Routes.GenericPopup,
    { component: Choices, componentProps: { showPopupTitle: true, popupTitle: 'One question' } },
  ],
  'Generic modal': [Routes.GenericModal, { component: Choices, componentProps: {} }],
  'Bottom sheet': [Routes.BottomSheet, { title: 'Care team', children: <Lines>{terms}</Lines>, handleClose: () => {} }],
  'Bottom sheet as high as its content': [
    Routes.BottomSheet,
    { title: 'Language', children: <Lines>{body}</Lines>, handleClose: () => {}, useChildrenHeight: true },
  ],
  ...commonSamples,
};

/**
 * Has to stay a function declaration: `samples` above creates elements of it while the module
 * loads, and hoisting makes it available by then. The styles are read later, at render.
 */
function Lines({ children }: { children: string }) {
  return (
    <ScrollView tabIndex={0} style={styles.lines}>
      <Markdown>{children}</Markdown>
    </ScrollView>
  );
}

/**
 * Navigates through `NavService` rather than a navigation prop, so the same list works as a
 * registered screen and as plain content inside the app.
 */
const Samples = () => (
  <ScrollView contentContainerStyle={styles.samples}>
    {Object.entries(samples).map(([name, [route, params]]) => (
      <Button key={name} type={ButtonType.Label} onPress={() => NavService.navigate(route, params)}>
        {name}
      </Button>
    ))}
  </ScrollView>
);

// Registration runs at load, before `Popups` can render its navigator. The name has to match the
// `initialRouteName` given below.
NavService.registerScreen('samples', Samples);
// Adds the popup and common screens, so that the samples' routes have something to open.
NavService.registerScreens([...popupScreens, ...commonScreens]);

/** Popups are routes: outside the app they need a root stack of their own, here in a phone's size. */
const Popups = () => {
  // The context is undefined when no navigator surrounds the gallery. The hook stands before the
  // early return, since React needs the same hooks in the same order on every render.
  const isInApp = useContext(NavigationContext) !== undefined;
  // Inside the app the buttons use the navigation that is already there, and no second container
  // is mounted.
  if (isInApp) return <Samples />;
  return (
    <GestureHandlerRootView style={styles.phone}>
      <NavigationContainer>
        <RootNavigator initialRouteName="samples" />
      </NavigationContainer>
    </GestureHandlerRootView>
  );
};

/**
 * Only the wrapper is exposed; it chooses between the bare list and the one with its own
 * navigation.
 */
export const popups: Section = { title: 'Popups, drawers and sheets', isWide: true, Content: Popups };

/**
 * The fixed height and hidden overflow keep the separate root stack within its frame in the
 * gallery.
 */
const styles = StyleSheet.create({
  phone: { height: 844, overflow: 'hidden' },
  samples: { padding: 20, gap: 12 },
  choices: { padding: 20, gap: 16 },
  lines: { padding: 20 },
});
