import { ScrollView, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { Routes } from '#/services/src/routes';
import { Button } from '../button/button';
import { ButtonType } from '../button/button-type';
import { Color } from '../color';
import { Backdrop } from '../dialog/backdrop';
import { CloseButton } from '../dialog/close-button';
import { Dialog } from '../dialog/dialog';
import { useClosing } from '../dialog/use-closing';
import { useEntering } from '../dialog/use-entering';
import { colorFromTheme } from '../style/color-from-theme';
import { Text } from '../text/text';
import { Typography } from '../typography';

export interface SmallPopupProps {
  title?: string;
  body?: string;
  submitTitle?: string;
  /** Gets the function that closes the popup, which closes in any case. */
  onSubmit?: (closeModal: () => void) => void;
  submitTestID?: string;
  cancelTitle?: string;
  /** Called once the popup is closed. */
  onCancel?: () => void;
  cancelTestID?: string;
  /** Called in place of `onCancel` when no control of the popup closed it: for some callers cancelling means "go on". */
  onDismiss?: () => void;
  showClose?: boolean;
  disabled?: boolean;
}

function SmallPopupCard({
  title,
  body,
  submitTitle,
  onSubmit,
  submitTestID,
  cancelTitle,
  onCancel,
  cancelTestID,
  onDismiss,
  showClose = false,
  disabled = false,
}: SmallPopupProps) {
  const theme = useTheme();
  const close = useClosing();
  const cancel = () => close({ after: onCancel });
  const submit = () => {
    if (!onSubmit) return;
    onSubmit(close);
    close();
  };
  useHardwareBack(() => {
    close({ after: onDismiss ?? onCancel });
    return true;
  });
  const hasBody = Boolean(body && cancelTitle);

  return (
    <View style={styles.screen}>
      <Backdrop opacity={0.2} />
      <Dialog
        label={title}
        style={[
          styles.card,
          { minHeight: hasBody ? 275 : 210, backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) },
          useEntering('grow'),
        ]}
      >
        <View style={styles.closeRow}>{showClose && <CloseButton onPress={cancel} />}</View>
        <ScrollView
          style={styles.scroller}
          contentContainerStyle={[styles.texts, { justifyContent: hasBody ? 'flex-start' : 'center' }]}
        >
          {title && (
            <Text typo={Typography.GeneralHeading} align="center" style={{ marginBottom: body ? 0 : 10 }}>
              {title}
            </Text>
          )}
          {body && (
            <Text
              typo={Typography.SystemRegular}
              align="center"
              style={{ marginTop: title || showClose ? 20 : 0, marginBottom: 10 }}
            >
              {body}
            </Text>
          )}
        </ScrollView>
        {cancelTitle && (
          <View style={styles.buttonBlock}>
            <Button
              type={ButtonType.Primary}
              disabled={disabled}
              testID={cancelTestID}
              style={styles.button}
              onPress={cancel}
            >
              {cancelTitle}
            </Button>
          </View>
        )}
        {submitTitle && (
          <View style={[styles.buttonBlock, !cancelTitle && { marginVertical: 'auto' }]}>
            <Button
              type={ButtonType.Inline}
              disabled={disabled}
              testID={submitTestID}
              style={styles.button}
              onPress={submit}
            >
              {submitTitle}
            </Button>
          </View>
        )}
      </Dialog>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 15 },
  card: { flexShrink: 1, width: '100%', maxWidth: 345, marginVertical: 30, paddingBottom: 20, borderRadius: 20 },
  closeRow: { flexDirection: 'row', paddingTop: 20, paddingHorizontal: 20 },
  // Large texts scroll on a small phone; the buttons stay in reach.
  scroller: { flexGrow: 1, flexShrink: 1 },
  texts: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 20 },
  buttonBlock: { alignItems: 'center', padding: 10 },
  button: { minWidth: 155, minHeight: 44 },
});

/**
 * The screen of "small_popup_modal": a short question or message with up to two buttons. It closes before `onCancel`
 * runs, so that the caller goes on from the screen below, and after `onSubmit`, which may open the next screen.
 */
export const SmallPopupModal = mapNavigationToProps(Routes.SmallPopupModal, [
  'title',
  'body',
  'onSubmit',
  'onCancel',
  'onDismiss',
  'submitTitle',
  'cancelTitle',
  'submitTestID',
  'cancelTestID',
  'showClose',
])(SmallPopupCard);
