import type { ComponentProps, PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { Color } from '#/zelkui/src/color';
import { hasLightChat } from '#/zelkui/src/style/has-light-chat';
import { chatGround } from '../utils/color-over-chat';

/** The chat's ground, up to the edges of the screen. */
export function StyledScreen(props: ComponentProps<typeof Screen>) {
  const ground = chatGround();
  return (
    <Screen
      backgroundColor={ground}
      topMarginColor={hasLightChat() ? Color.BackgroundNotChat : ground}
      bottomMarginColor={ground}
      {...props}
    />
  );
}

/** Lies over all of the chat. */
export function ToastContainer({ children }: PropsWithChildren) {
  return <View style={styles.toast}>{children}</View>;
}

const styles = StyleSheet.create({
  toast: { ...StyleSheet.absoluteFill, margin: 16, marginTop: 0, zIndex: 999, pointerEvents: 'none' },
});
