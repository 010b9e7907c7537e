import { cloneElement, type ReactElement, type ReactNode, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { isPartner } from '#/wire/src/editions';
import { Button } from '../button/button';
import { ButtonType } from '../button/button-type';
import { Color } from '../color';
import { Backdrop } from '../dialog/backdrop';
import { CloseButton } from '../dialog/close-button';
import { Dialog } from '../dialog/dialog';
import { Modal } from '../dialog/modal';
import { colorFromTheme } from '../style/color-from-theme';
import { Text } from '../text/text';
import { Typography } from '../typography';

interface InputPopupProps {
  title?: string;
  subtitle?: string;
  header?: ReactNode;
  /** The input control. Its `onValueChange` goes to the popup, which holds the value until "done". */
  children: ReactElement<{ onValueChange?: (value: unknown) => void }>;
  onCancel?: () => void;
  /** Gets the value reported last, `undefined` when none was: the answer is then unchanged. */
  onDone?: (value: unknown) => void;
  isSingleChoice?: boolean;
  /** Stands in place of the "done" button. */
  button?: ReactNode;
  showFooter?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A card over the screen that holds one input control. The caller shows and hides it. */
export function InputPopup({ isVisible = false, ...card }: InputPopupProps & { isVisible?: boolean }) {
  return (
    <Modal visible={isVisible} transparent animationType="fade" onRequestClose={card.onCancel}>
      {/* Drawn anew at each showing, so that a cancelled value is not there the next time. */}
      <InputCard {...card} />
    </Modal>
  );
}

function InputCard({
  title,
  subtitle,
  header,
  children,
  onCancel,
  onDone,
  isSingleChoice = false,
  button,
  showFooter = true,
  style,
}: InputPopupProps) {
  const theme = useTheme();
  const [localValue, setLocalValue] = useState<unknown>();
  const content = Container.getInstance(Ids.Content);
  const isInPartnerEdition = isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType());
  const ground = colorFromTheme(theme, Color.BackgroundNotChat);
  const footerGround = isSingleChoice || isInPartnerEdition ? Color.BackgroundNotChat : Color.BackgroundChat;

  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <Backdrop opacity={0.4} />
      <Dialog
        testID="input_popup_container"
        label={title}
        style={[styles.card, { backgroundColor: ground }, style]}
        onAccessibilityEscape={onCancel}
      >
        <View style={styles.top}>
          {!!title && (
            <Text typo={Typography.WebBody} accessibilityRole="header" style={styles.title}>
              {title}
            </Text>
          )}
          <CloseButton
            testID="close_input_popup"
            accessibilityLabel={content.getString('common.cancel', 'Cancel')}
            onPress={onCancel}
          />
        </View>
        {header}
        <Text
          accessible={!!subtitle}
          color={isInPartnerEdition ? Color.BrandPrimary : Color.GeneralSubdued}
          style={styles.subtitle}
        >
          {subtitle}
        </Text>
        <ScrollView style={styles.body} contentContainerStyle={styles.control} keyboardShouldPersistTaps="handled">
          {cloneElement(children, { onValueChange: setLocalValue })}
        </ScrollView>
        {showFooter && (
          <View style={[styles.footer, { backgroundColor: colorFromTheme(theme, footerGround) }]}>
            {button ?? (
              <Button
                type={ButtonType.Footerheader}
                invert={footerGround === Color.BackgroundChat}
                testID="chat_screen.tapToRespond"
                style={styles.done}
                onPress={() => onDone?.(localValue)}
              >
                {content.getString('common.done', 'Done')}
              </Button>
            )}
          </View>
        )}
      </Dialog>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: 20 },
  card: { flexShrink: 1, maxHeight: '85%', paddingTop: 30, borderRadius: 20, overflow: 'hidden' },
  top: { flexDirection: 'row', justifyContent: 'flex-end', paddingHorizontal: 30 },
  title: { flex: 1 },
  subtitle: { marginStart: 30, marginBottom: 5 },
  body: { flexGrow: 0, flexShrink: 1 },
  control: { padding: 20 },
  footer: { alignItems: 'center', paddingVertical: 20 },
  done: { minWidth: 160, minHeight: 44 },
});
