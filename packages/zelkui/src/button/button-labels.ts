/*
 * Gives the typography and colour of a button's label for each button type, once for light ground
 * and once for dark. The table is keyed by the button type, so a type added to that union does not
 * compile until both of its looks are filled in here. The button reads one entry per render, by
 * its type and its invert flag, and overrides given to the button win over the entry.
 */
import { Color, type ColorName } from '../color';
import { Typography, type TypographyName } from '../typography';
import type { ButtonType } from './button-type';

interface LabelLook {
  /**
   * Reaches the text label alone; a button that shows an icon in its place makes no use of it.
   */
  typo: TypographyName;
  /**
   * Tints the button's icons as well as its text, unless an icon is asked to keep its original
   * colours.
   */
  color: ColorName;
}

/** How each type writes its label, on light ground and, inverted, on dark. */
export const buttonLabels: Record<ButtonType, { plain: LabelLook; inverted: LabelLook }> = {
  primary: {
    plain: { typo: Typography.SystemMedium, color: Color.TextOverAction },
    inverted: { typo: Typography.SystemBold, color: Color.TextGeneral },
  },
  secondary: {
    plain: { typo: Typography.SystemMedium, color: Color.GeneralAction },
    inverted: { typo: Typography.SystemMedium, color: Color.TextOverChat },
  },
  inline: {
    plain: { typo: Typography.SystemRegular, color: Color.Blue45 },
    inverted: { typo: Typography.SystemRegular, color: Color.TextOverChat },
  },
  footerheader: {
    plain: { typo: Typography.SystemMedium, color: Color.TextGeneral },
    inverted: { typo: Typography.SystemMedium, color: Color.TextOverChat },
  },
  bold: {
    plain: { typo: Typography.SystemBold, color: Color.TextOverChat },
    inverted: { typo: Typography.SystemBold, color: Color.TextGeneral },
  },
  attribute: {
    plain: { typo: Typography.SystemRegular, color: Color.TextGeneral },
    inverted: { typo: Typography.SystemBold, color: Color.TextOverChat },
  },
  label: {
    plain: { typo: Typography.WebLabel, color: Color.TextGeneral },
    inverted: { typo: Typography.WebLabel, color: Color.TextOverChat },
  },
  chatItemCta: {
    plain: { typo: Typography.SystemBold, color: Color.TextOverAction },
    inverted: { typo: Typography.SystemBold, color: Color.TextGeneral },
  },
  time: {
    plain: { typo: Typography.WebBody, color: Color.TextGeneral },
    inverted: { typo: Typography.WebBody, color: Color.TextOverAction },
  },
};
