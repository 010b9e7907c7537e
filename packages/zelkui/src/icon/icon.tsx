/*
 * Draws an icon of the theme by its name, in a box whose size comes from the size prop, the style
 * or the icon itself. The colour is applied to template icons alone; others are given none.
 * Direction is handled by mirroring the whole box.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTheme } from 'styled-components/native';
import { layoutDirection } from '#/platform/src/layout-direction';
import type { IconName } from '#/theme/src/icons/shared-icons';
import type { ColorName } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { pictureRole } from './picture-role';

/**
 * The name's type is inferred: a literal such as "chevron" is checked against IconName, while a
 * value typed as plain string passes unchecked.
 */
export interface IconProps<Name extends string = string> extends ViewProps {
  /** A name that the app writes is one of the theme's. Those that services send may be unknown: they leave an empty box. */
  name: Name & (string extends Name ? string : IconName);
  color?: ColorName;
  size?: number;
  orientation?: 'left' | 'right';
  flipRTL?: boolean;
  resizeMode?: 'contain' | 'cover';
}

/**
 * Width and height for a name that the theme doesn't know, or an icon without a size.
 */
const DEFAULT_SIZE = [24, 24] as const;

export function Icon<Name extends string>(props: IconProps<Name>) {
  const { name, color, size, orientation, flipRTL, resizeMode, style, ...rest } = props;
  const theme = useTheme();
  const icon = theme.zelkui_icons[name];
  const [width, height] = icon?.size ?? DEFAULT_SIZE;
  // An icon that has no orientation of its own can't be turned, so the request is ignored.
  const isTurned = orientation !== undefined && icon?.orientation !== undefined && orientation !== icon.orientation;
  // Two mirrorings undo each other, so exactly one of the two reasons has to hold.
  const isMirrored = isTurned !== (flipRTL === true && layoutDirection.isRTL());
  const given = StyleSheet.flatten(style);
  // A size makes a square. A style with a height but no width leaves the width to the ratio: an
  // icon of 48 by 24 at height 30 becomes 60 wide. Otherwise the icon's own width applies, and a
  // width in the style replaces it with the ratio kept.
  const box = size
    ? { width: size, height: size }
    : given?.height === undefined || given.width !== undefined
      ? { width, aspectRatio: width / height }
      : { aspectRatio: width / height };

  // The caller's style comes last, so its width and height win even over size, and a transform in
  // it replaces the mirroring.
  return (
    <View style={[box, isMirrored && { transform: [{ scaleX: -1 }] }, style]} {...rest} role={pictureRole(rest)}>
      {icon && (
        <icon.source
          width="100%"
          height="100%"
          color={icon.template ? colorFromTheme(theme, color) : undefined}
          preserveAspectRatio={resizeMode === 'cover' ? 'xMidYMid slice' : 'xMidYMid meet'}
        />
      )}
    </View>
  );
}
