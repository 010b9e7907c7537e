import type { TextStyle } from 'react-native';
import type { Theme } from '#/theme/src/merge-theme';
import { Color, type ColorName } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { rawTypoFromTheme } from '../style/raw-typo-from-theme';
import { type TextAlign, textAlign } from '../text/text-align';
import { Typography, type TypographyName } from '../typography';

type ElementKind =
  | 'paragraph'
  | 'text'
  | 'listItem'
  | 'listUnorderedItemIcon'
  | `heading${1 | 2 | 3 | 4 | 5 | 6}`
  | 'codeInline'
  | 'link'
  | 'strong'
  | 'em';

export type MarkdownStyles = Record<ElementKind, TextStyle>;

/** Where strong text has a type style of its own; elsewhere it is the same style in its bold face. */
const strongTypos: Partial<Record<TypographyName, TypographyName>> = {
  [Typography.SystemRegular]: Typography.SystemBold,
  [Typography.SystemLabel]: Typography.SystemLabelBold,
  [Typography.SpeechZelk]: Typography.SpeechZelkBold,
  [Typography.PaymentsCadence]: Typography.PaymentsCadenceBold,
  [Typography.SystemInfo]: Typography.SystemInfoBold,
  [Typography.NoticeText]: Typography.NoticeTextBold,
  [Typography.DescriptionText]: Typography.DescriptionTextBold,
  [Typography.WebBody]: Typography.WebBodyBold,
  [Typography.WebInfo]: Typography.WebInfoBold,
  [Typography.BodyMobile]: Typography.BodyMobileBold,
  [Typography.InfoInfo]: Typography.InfoInfoBold,
  [Typography.Text02]: Typography.Text02Bold,
};

export interface MarkdownLook {
  typo?: TypographyName;
  color?: ColorName;
  linkColor?: ColorName;
  strongColor?: ColorName;
  textAlign?: TextAlign;
  extraStyles?: Partial<MarkdownStyles>;
}

/** The look of each kind of element. `em` is the same everywhere, also where the caller asks for more. */
export function stylesFactory(theme: Theme, look: MarkdownLook): MarkdownStyles {
  const { typo = Typography.SystemRegular, color = Color.TextGeneral, extraStyles = {} } = look;
  const body = rawTypoFromTheme(theme, typo).raw;
  const ink = colorFromTheme(theme, color);
  return {
    paragraph: { margin: 0, ...extraStyles.paragraph },
    text: { color: ink, textAlign: textAlign(look.textAlign), ...body, ...extraStyles.text },
    listItem: { marginTop: 5, flexShrink: 1, ...extraStyles.listItem },
    listUnorderedItemIcon: {
      fontSize: body.fontSize + 3,
      lineHeight: body.lineHeight,
      color: ink,
      fontWeight: 'bold',
      marginStart: 5,
      marginEnd: 10,
      marginTop: 5,
      ...extraStyles.listUnorderedItemIcon,
    },
    heading1: { fontSize: 28, ...extraStyles.heading1 },
    heading2: { fontSize: 50, ...extraStyles.heading2 },
    heading3: { fontSize: 22, ...extraStyles.heading3 },
    heading4: { fontSize: 18, ...extraStyles.heading4 },
    heading5: { fontSize: 16, ...extraStyles.heading5 },
    heading6: { fontSize: 14, ...extraStyles.heading6 },
    codeInline: { backgroundColor: 'transparent', ...extraStyles.codeInline },
    link: { textDecorationLine: 'underline', ...colored(theme, look.linkColor), ...extraStyles.link },
    strong: {
      fontWeight: 'bold',
      ...colored(theme, look.strongColor),
      ...rawTypoFromTheme(theme, strongTypos[typo] ?? typo).raw,
      ...extraStyles.strong,
    },
    em: { fontWeight: 'normal', fontStyle: 'italic' },
  };
}

function colored(theme: Theme, name: ColorName | undefined): TextStyle {
  return name ? { color: colorFromTheme(theme, name) } : {};
}
