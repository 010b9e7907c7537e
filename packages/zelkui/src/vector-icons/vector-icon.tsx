import type { ComponentType } from 'react';
import { View, type ViewProps } from 'react-native';
import type { PictureProps } from '#/theme/src/icons/icon-entry';

export interface VectorIconProps extends ViewProps {
  /** Colours as they stand, not names. */
  fill?: string;
  stroke?: string;
  /** Width and height in one. */
  size?: number;
  width?: number;
  height?: number;
}

/** A drawing of the shared line family, as large as its style says. */
export function VectorIcon({
  drawing: Drawing,
  fill,
  stroke = fill,
  size = 24,
  width = size,
  height = size,
  style,
  ...rest
}: VectorIconProps & { drawing: ComponentType<PictureProps> }) {
  return (
    <View style={[{ width, height }, style]} {...rest}>
      <Drawing width="100%" height="100%" color={stroke} />
    </View>
  );
}
