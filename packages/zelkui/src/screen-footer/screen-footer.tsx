import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { KeyboardSpacer } from '../keyboard-spacer/keyboard-spacer';

/** Stands last in a screen and holds its `ZelkButton`s, the main one first: from margin to margin, above the keyboard. */
export function ScreenFooter({ children }: PropsWithChildren) {
  return (
    <>
      <View testID="screen_footer" style={styles.footer}>
        {children}
      </View>
      <KeyboardSpacer />
    </>
  );
}

const styles = StyleSheet.create({
  footer: { gap: Spacing.betweenCards, paddingHorizontal: Spacing.margin, paddingVertical: Spacing.betweenFields },
});
