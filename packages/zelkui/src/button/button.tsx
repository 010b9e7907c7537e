/*
 * Draws a pressable button from a type, an optional label and up to three icons. The type and the
 * invert flag choose the label's look from the table, while the box comes from a helper that also
 * weighs the theme, the disabled state and the partner. One colour, worked out once, serves the
 * text and the icons. The content runs from left icon to centre to right icon, and in the centre
 * an icon wins over the children, which in turn win over the title.
 */
import type { ReactNode } from 'react';
import { useTheme } from 'styled-components/native';
import type { IconName } from '#/theme/src/icons/shared-icons';
import type { PartnerType } from '#/wire/src/editions';
import type { ColorName } from '../color';
import { Icon } from '../icon/icon';
import { maxFontSizeMultiplier as kitFontScale } from '../style/max-font-size-multiplier';
import { Text } from '../text/text';
import type { TextAlign } from '../text/text-align';
import { Touchable, type TouchableProps } from '../touchable/touchable';
import type { TypographyName } from '../typography';
import { buttonBox } from './button-box';
import { buttonLabels } from './button-labels';
import { ButtonType } from './button-type';

type Orientation = 'left' | 'right';

/**
 * The touchable's other props pass through and are spread after the button's own, so a given
 * hitSlop, for example, replaces the default touch area.
 */
export interface ButtonProps extends Omit<TouchableProps, 'children' | 'disabled'> {
  type?: ButtonType;
  /** The look for dark ground. */
  invert?: boolean;
  /**
   * Falls back to the title only when undefined; null leaves the button without a label.
   */
  children?: ReactNode;
  /** The label where there are no children. */
  title?: string;
  /**
   * When false the children are drawn as they are, so they must bring their own text element:
   * React Native does not accept a bare string outside one.
   */
  wrapChildrenInText?: boolean;
  /**
   * Recolours the icons along with the label.
   */
  colorOverride?: ColorName;
  typoOverride?: TypographyName;
  underlineOverride?: boolean;
  textAlign?: TextAlign;
  numberOfLinesOverride?: number;
  /**
   * Counts only where the kit's own font scale gives null or undefined.
   */
  maxFontSizeMultiplier?: number;
  /** Stands in place of the label. */
  icon?: IconName;
  iconOrientation?: Orientation;
  iconFlipRTL?: boolean;
  /**
   * Passes no colour to the icon, so neither the look nor the override tints it.
   */
  iconRenderOriginal?: boolean;
  leftIconName?: IconName;
  leftIconOrientation?: Orientation;
  leftIconFlipRTL?: boolean;
  leftIconRenderOriginal?: boolean;
  rightIconName?: IconName;
  rightIconOrientation?: Orientation;
  rightIconFlipRTL?: boolean;
  rightIconRenderOriginal?: boolean;
  /**
   * Shared by all the icons. Without it the side icons are 18, and the centre icon is left to its
   * own default.
   */
  size?: number;
  disabled?: boolean;
  /**
   * A wish rather than the final value: 12 on a primary button comes out as 6, while a chatItemCta
   * keeps 12.
   */
  borderRadius?: number;
  partnerType?: PartnerType;
  noShadow?: boolean;
}

const SIDE_ICON = 18;
/** Most buttons are lower than the 44 points that a finger needs. */
const TOUCH_AREA = { top: 11, bottom: 11, left: 8, right: 8 };
/** A long label gives way to the icons beside it. */
const labelPlaces = {
  left: { flexShrink: 1, marginRight: 'auto' },
  center: { flexShrink: 1, marginLeft: 'auto', marginRight: 'auto' },
  right: { flexShrink: 1, marginLeft: 'auto' },
} as const;

export function Button({
  type = ButtonType.Primary,
  invert = false,
  title,
  children = title,
  wrapChildrenInText = true,
  colorOverride,
  typoOverride,
  underlineOverride,
  textAlign = 'center',
  numberOfLinesOverride,
  maxFontSizeMultiplier,
  icon,
  iconOrientation,
  iconFlipRTL,
  iconRenderOriginal,
  leftIconName,
  leftIconOrientation,
  leftIconFlipRTL,
  leftIconRenderOriginal,
  rightIconName,
  rightIconOrientation,
  rightIconFlipRTL,
  rightIconRenderOriginal,
  size,
  disabled = false,
  borderRadius,
  accessibilityLabel,
  partnerType,
  noShadow,
  style,
  ...rest
}: ButtonProps) {
  const theme = useTheme();
  // For example, type bold with invert gives SystemBold in TextGeneral, and without invert
  // SystemBold in TextOverChat.
  const look = buttonLabels[type][invert ? 'inverted' : 'plain'];
  const color = colorOverride ?? look.color;
  const box = buttonBox(theme, { type, invert, isIconOnly: !!icon, disabled, borderRadius, partnerType, noShadow });

  return (
    <Touchable
      accessible
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="button"
      disabled={disabled}
      hitSlop={TOUCH_AREA}
      style={[box, style]}
      {...rest}
    >
      {leftIconName && (
        <Icon
          name={leftIconName}
          size={size ?? SIDE_ICON}
          color={leftIconRenderOriginal ? undefined : color}
          orientation={leftIconOrientation}
          flipRTL={leftIconFlipRTL}
          style={{ marginEnd: 5 }}
        />
      )}
      {icon ? (
        <Icon
          name={icon}
          size={size}
          color={iconRenderOriginal ? undefined : color}
          orientation={iconOrientation}
          flipRTL={iconFlipRTL}
        />
      ) : wrapChildrenInText && children ? (
        <Text
          accessible={false}
          typo={typoOverride ?? look.typo}
          color={color}
          underline={underlineOverride}
          align={textAlign}
          numberOfLines={numberOfLinesOverride ?? 1}
          maxFontSizeMultiplier={kitFontScale() ?? maxFontSizeMultiplier}
          style={labelPlaces[textAlign]}
        >
          {children}
        </Text>
      ) : (
        children
      )}
      {rightIconName && (
        <Icon
          name={rightIconName}
          size={size ?? SIDE_ICON}
          color={rightIconRenderOriginal ? undefined : color}
          orientation={rightIconOrientation}
          flipRTL={rightIconFlipRTL}
          style={{ marginStart: 5 }}
        />
      )}
    </Touchable>
  );
}
