import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '../button/button';
import { ButtonType } from '../button/button-type';

/** A button of the header. It is as high as a finger needs, whatever it shows. */
export function HeaderButton({ style, ...rest }: ButtonProps) {
  return <Button type={ButtonType.Footerheader} style={[styles.button, style]} {...rest} />;
}

const styles = StyleSheet.create({
  button: { paddingVertical: 5, paddingHorizontal: 15, minHeight: 44 },
});
