import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';

/** The kit's inline button, as large as a finger. */
export function TextButton({ style, ...button }: ButtonProps) {
  return (
    <Button type={ButtonType.Inline} colorOverride={Color.ButtonBlueText} style={[styles.button, style]} {...button} />
  );
}

const styles = StyleSheet.create({ button: { minWidth: 44, minHeight: 44 } });
