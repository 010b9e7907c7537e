import type { ViewStyle } from 'react-native';
import type { Theme } from '#/theme/src/merge-theme';
import type { PartnerType } from '#/wire/src/editions';
import { Color, type ColorName } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { editionLooks } from '../style/edition-look';
import type { ButtonType } from './button-type';

interface ButtonState {
  type: ButtonType;
  invert: boolean;
  isIconOnly: boolean;
  disabled: boolean;
  borderRadius?: number;
  partnerType?: PartnerType;
  noShadow?: boolean;
}

type Background = { plain: ColorName; inverted: ColorName };

/** Types that are missing here have no ground of their own. */
const backgrounds: Partial<Record<ButtonType, Background>> = {
  primary: { plain: Color.BrandPrimary, inverted: Color.InputsBox },
  attribute: { plain: Color.BackgroundNotChat, inverted: Color.TextGeneral },
  label: { plain: Color.BackgroundNotChat, inverted: Color.TextGeneral },
  time: { plain: Color.BackgroundNotChat, inverted: Color.TextGeneral },
  chatItemCta: { plain: Color.chatItemCta, inverted: Color.BackgroundNotChat },
};

const borders: Partial<Record<ButtonType, ColorName>> = {
  attribute: Color.TextGeneral,
  label: Color.TextGeneral,
  chatItemCta: Color.TextGeneral,
  time: Color.GeneralSubtle,
};

/** The box behind a button's label. */
export function buttonBox(theme: Theme, state: ButtonState): ViewStyle {
  const { type, invert, isIconOnly, disabled } = state;
  const isWideWithCorners = state.partnerType !== undefined && editionLooks[state.partnerType].hasWideButtons;
  const isPadded = type === 'primary' || type === 'bold';
  const isWide = (isPadded || type === 'secondary' || type === 'chatItemCta') && !isIconOnly;
  const background = isIconOnly ? undefined : backgrounds[type]?.[invert ? 'inverted' : 'plain'];
  const border = borders[type];
  const castsShadow = type === 'primary' && !isIconOnly && !disabled && !state.noShadow;

  return {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: isPadded ? 40 : undefined,
    minWidth: isWide ? (isWideWithCorners ? '92%' : 120) : undefined,
    paddingVertical: isPadded || border ? 10 : undefined,
    // Times stand four to a row, in a fixed width that their text fills.
    paddingHorizontal: isPadded ? 25 : border && type !== 'time' ? 16 : undefined,
    backgroundColor: colorFromTheme(theme, background) ?? 'transparent',
    borderRadius: cornerRadius(type, state.borderRadius, isWideWithCorners),
    borderColor: colorFromTheme(theme, border),
    borderWidth: border ? 1 : undefined,
    opacity: disabled ? 0.25 : 1,
    ...(castsShadow && {
      shadowOpacity: 0.25,
      shadowRadius: 4,
      shadowColor: colorFromTheme(theme, Color.TextAdmin),
      shadowOffset: { width: 0, height: 1 },
      zIndex: 5,
      elevation: 5,
    }),
  };
}

/** All but the chat's call to action know two corners, round and slight; a given radius only chooses between them. */
function cornerRadius(type: ButtonType, given: number | undefined, isWideWithCorners: boolean): number | undefined {
  if (type === 'chatItemCta') return given || 25;
  if (type === 'secondary' || type === 'inline' || type === 'footerheader') return undefined;
  return given || isWideWithCorners ? 6 : 20;
}
