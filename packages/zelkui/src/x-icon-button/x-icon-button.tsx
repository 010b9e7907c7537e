import X from 'lucide-react-native/icons/x';
import { Touchable, type TouchableProps } from '../touchable/touchable';

interface XIconButtonProps extends TouchableProps {
  /** A colour as it stands, not a name. */
  color?: string;
  marginRight?: number;
}

const SIZE = 20;
const TOUCH_AREA = { top: 12, bottom: 12, left: 12, right: 12 };

export function XIconButton({ color, marginRight, style, ...rest }: XIconButtonProps) {
  return (
    <Touchable accessibilityRole="button" hitSlop={TOUCH_AREA} style={[{ marginEnd: marginRight }, style]} {...rest}>
      <X size={SIZE} color={color} />
    </Touchable>
  );
}
