import { Color, type ColorName } from '#/zelkui/src/color';
import { View } from '#/zelkui/src/view/view';

interface SeparatorProps {
  separatorHeight?: number;
  /** Kept free at both ends. */
  separatorMargin?: number;
  separatorColor?: ColorName;
}

/** The line between two parts of an order. */
export function Separator({
  separatorHeight = 1,
  separatorMargin = 0,
  separatorColor = Color.GeneralSubdued,
}: SeparatorProps) {
  return (
    <View backgroundColor={separatorColor} height={separatorHeight} style={{ marginHorizontal: separatorMargin }} />
  );
}
