/*
 * Shows a component handed over in the navigation parameters, inside a scrolling sheet above a
 * backdrop. The backdrop, the hardware back button and the component itself all close it through
 * one dismiss function. That function is the caller's dismissPopup if there is one, and otherwise
 * the closing that useClosing provides.
 */
import type { ComponentType } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { Routes } from '#/services/src/routes';
import { Color } from '../color';
import { Backdrop } from '../dialog/backdrop';
import { Dialog } from '../dialog/dialog';
import { useClosing } from '../dialog/use-closing';
import { useEntering } from '../dialog/use-entering';
import { colorFromTheme } from '../style/color-from-theme';

export interface GenericModalProps {
  component?: ComponentType<object>;
  /** With these, the component also gets `dismiss`, which closes the modal. */
  componentProps?: object;
  /**
   * Also picks the entering movement, the rounded corners and the vertical padding, which is 40 at
   * the bottom edge and 10 in the middle.
   */
  showFromBottom?: boolean;
  scrollEnabled?: boolean;
  /** Takes the closing over. */
  dismissPopup?: () => void;
  /**
   * When false, a press beside the sheet does nothing, but the hardware back button still
   * dismisses.
   */
  enableBackdropPress?: boolean;
}

function GenericModalBase({
  component: Component,
  componentProps,
  showFromBottom = true,
  scrollEnabled = true,
  dismissPopup,
  enableBackdropPress = true,
}: GenericModalProps) {
  const theme = useTheme();
  const close = useClosing();
  // With dismissPopup the modal doesn't call close itself, so that callback has to see to the
  // closing. The wrapper keeps arguments such as a press event from reaching close.
  const dismiss = dismissPopup ?? (() => close());
  useHardwareBack(() => {
    dismiss();
    return true;
  });

  // The component gets no props at all without componentProps; an empty object is enough to
  // receive dismiss, which replaces a prop of the same name. useEntering is a hook called inside
  // the style list, so it must stay outside any condition.
  return (
    <View style={[styles.screen, { justifyContent: showFromBottom ? 'flex-end' : 'center' }]}>
      <Backdrop opacity={0.2} onPress={enableBackdropPress ? dismiss : undefined} />
      <Dialog
        style={[
          styles.sheet,
          !showFromBottom && styles.centred,
          { backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) },
          useEntering(showFromBottom ? 'rise' : 'grow'),
        ]}
      >
        <ScrollView
          scrollEnabled={scrollEnabled}
          style={styles.scroller}
          contentContainerStyle={{ paddingHorizontal: 20, paddingVertical: showFromBottom ? 40 : 10 }}
        >
          {Component && <Component {...(componentProps && { ...componentProps, dismiss })} />}
        </ScrollView>
      </Dialog>
    </View>
  );
}

/**
 * The sheet and its scroller may shrink but not grow: short content keeps its own height, and tall
 * content scrolls inside the screen.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  sheet: { flexShrink: 1, paddingBottom: 24, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  centred: { margin: 20, borderBottomLeftRadius: 20, borderBottomRightRadius: 20 },
  scroller: { flexGrow: 0, flexShrink: 1 },
});

/** The screen of "generic_modal": any component in a sheet at the bottom edge or in the middle. */
export const GenericModal = mapNavigationToProps(Routes.GenericModal, [
  'component',
  'componentProps',
  'showFromBottom',
  'scrollEnabled',
  'dismissPopup',
  'enableBackdropPress',
])(GenericModalBase);
