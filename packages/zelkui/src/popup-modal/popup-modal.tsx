import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from 'styled-components/native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Routes } from '#/services/src/routes';
import { Color } from '../color';
import { Backdrop } from '../dialog/backdrop';
import { CloseButton } from '../dialog/close-button';
import { Dialog } from '../dialog/dialog';
import { useClosing } from '../dialog/use-closing';
import { useEntering } from '../dialog/use-entering';
import { colorFromTheme } from '../style/color-from-theme';
import { Text } from '../text/text';
import { Typography } from '../typography';
import { PopupButtons } from './popup-buttons';
import type { PopupModalProps } from './popup-modal-props';
import { PopupText } from './popup-text';

function PopupCard({
  title,
  titleTypo = Typography.SystemBold,
  titleOverride,
  renderTopIcon,
  children,
  bodyOverride,
  buttonsOverride,
  showClose = false,
  enableBackdropPress = false,
  showFromBottom = false,
  onCancel,
  onDismiss,
  onOpen,
  testID,
  ...rest
}: PopupModalProps) {
  const theme = useTheme();
  const { bottom } = useSafeAreaInsets();
  const close = useClosing();
  const cancel = () => close({ after: onCancel });
  const hasButtons = buttonsOverride || rest.primaryButtonTitle || rest.secondaryButtonTitle;

  // A popup with neither a cross nor a backdrop to press must be answered.
  useHardwareBack(() => {
    if (showClose || enableBackdropPress) close({ after: onDismiss ?? onCancel });
    return true;
  });

  const reportOpening = useEvent(() => onOpen?.());
  useEffect(() => reportOpening(), []);

  return (
    <View style={[styles.screen, { justifyContent: showFromBottom ? 'flex-end' : 'center' }]}>
      <Backdrop opacity={0.2} onPress={enableBackdropPress ? cancel : undefined} />
      <Dialog
        label={title}
        testID={testID}
        style={[
          styles.card,
          showFromBottom ? { paddingBottom: bottom } : styles.centred,
          { backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) },
          useEntering(showFromBottom ? 'rise' : 'grow'),
        ]}
      >
        <View style={styles.closeRow}>{showClose && <CloseButton onPress={cancel} />}</View>
        <ScrollView style={styles.content}>
          {renderTopIcon?.()}
          {titleOverride ??
            (title && (
              <Text typo={titleTypo} color={Color.TextGeneral} align="center" style={styles.title}>
                {title}
              </Text>
            ))}
          {children}
          <View style={[styles.bodies, (!hasButtons || rest.isStickyCTA) && styles.lastBodies]}>
            {bodyOverride ?? <PopupText {...rest} text={rest.body} alignment={rest.bodyTextAlignment} />}
            {rest.secondaryBody && (
              <PopupText {...rest} text={rest.secondaryBody} alignment={rest.secondaryBodyTextAlignment} />
            )}
          </View>
          {buttonsOverride ?? <PopupButtons {...rest} closeModal={close} />}
        </ScrollView>
      </Dialog>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  card: { flexShrink: 1, marginHorizontal: 20, borderTopLeftRadius: 20, borderTopRightRadius: 20, overflow: 'hidden' },
  centred: {
    maxHeight: '85%',
    marginVertical: 20,
    borderBottomLeftRadius: 20,
    borderBottomRightRadius: 20,
  },
  closeRow: { flexDirection: 'row', justifyContent: 'flex-end', paddingTop: 20, paddingHorizontal: 20 },
  content: { flexGrow: 0, flexShrink: 1 },
  title: { marginTop: 10, marginHorizontal: 10, marginBottom: 20 },
  lastBodies: { paddingBottom: 20 },
  bodies: { paddingHorizontal: 20 },
});

/**
 * The screen of "popup_modal": a message over the dimmed screen below. Its buttons leave the closing to their caller; its
 * cross and the backdrop close it first and then call `onCancel`, so that the caller goes on from the screen below.
 */
export const PopupModal = mapNavigationToProps(Routes.PopupModal, [
  'title',
  'titleTypo',
  'titleOverride',
  'renderTopIcon',
  'children',
  'body',
  'secondaryBody',
  'useTextForBody',
  'bodyTextAlignment',
  'secondaryBodyTextAlignment',
  'bodyTextColorOverride',
  'isTextWithDirection',
  'bodyOverride',
  'primaryButtonTitle',
  'onPressPrimary',
  'submitTestID',
  'primaryButtonBackgroundColor',
  'secondaryButtonTitle',
  'onPressSecondary',
  'secondaryTestID',
  'buttonType',
  'isStickyCTA',
  'isSecondaryButtonStickyCTA',
  'buttonsOverride',
  'showClose',
  'enableBackdropPress',
  'showFromBottom',
  'onCancel',
  'onDismiss',
  'onOpen',
  'testID',
])(PopupCard);
