import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';

/** An inline button as high as a finger, in a colour that is dark enough for small text. */
export function TextLink({ style, ...rest }: ButtonProps) {
  return (
    <Button type={ButtonType.Inline} colorOverride={Color.ButtonBlueText} style={[styles.link, style]} {...rest} />
  );
}

const styles = StyleSheet.create({ link: { minHeight: 44 } });
