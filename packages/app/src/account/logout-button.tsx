import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { logOut } from './log-out';

interface LogoutButtonProps {
  title: string | undefined;
  testID: string;
  /** A guest who leaves loses everything, and is warned by the colour. */
  isExitZelk?: boolean;
  onPress?: () => void;
}

/** Stands at the foot of its screen, and out of the way while the keyboard is open. */
export function LogoutButton({ isExitZelk, onPress = logOut, ...button }: LogoutButtonProps) {
  if (useIsKeyboardOpen()) return null;
  return (
    <Button
      type={ButtonType.Inline}
      colorOverride={isExitZelk ? Color.GeneralAlert : Color.TextGeneral}
      onPress={() => onPress()}
      style={styles.button}
      {...button}
    />
  );
}

function useIsKeyboardOpen(): boolean {
  const [isOpen, setOpen] = useState(() => Keyboard.isVisible());
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', () => setOpen(true));
    const hidden = Keyboard.addListener('keyboardDidHide', () => setOpen(false));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return isOpen;
}

const styles = StyleSheet.create({ button: { minHeight: 44, marginTop: 'auto' } });
