import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Button, type ButtonProps } from '../button/button';
import { ButtonType } from '../button/button-type';
import { Color } from '../color';

/** The cross of a popup. Its touch area reaches beyond the icon, which keeps its place. */
export function CloseButton({ style, ...rest }: ButtonProps) {
  return (
    <Button
      type={ButtonType.Inline}
      icon="closeX"
      colorOverride={Color.TextGeneral}
      accessibilityLabel={Container.getInstance(Ids.Content).getString('common.close', 'Close')}
      style={[{ width: 44, height: 44, margin: -10 }, style]}
      {...rest}
    />
  );
}
