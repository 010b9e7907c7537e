/*
 * Checks four palettes for readable text by computing the contrast ratio of listed colour pairs.
 * tooFaint keeps the pairs below a threshold, contrast compares two luminances, and luminance
 * turns a hex colour into relative brightness. Ordinary pairs must reach 4.5, and the brands' own
 * pairs 3.
 */
import { Color, type ColorName } from '#/zelkui/src/color';
import { clinicPalette } from './clinic';
import { hospitalNetworkPalette } from './hospital-network';
import { mainPalette } from './main';
import { medicalCentrePalette } from './medical-centre';
import type { Palette } from './palette';

/** What WCAG 2.2 asks of a text against its ground at level AA; large text and controls may do with the second. */
const TEXT = 4.5;
/**
 * Grey #808080 on white comes to about 3.95, so it would pass here but not as ordinary text.
 */
const LARGE_TEXT = 3;

/**
 * The order serves the failure message; the ratio is the same either way round.
 */
type Pair = [text: ColorName, ground: ColorName];

/**
 * Texts that share one ground are listed once and paired below; the return type makes each result
 * a tuple, not a plain array.
 */
const onWhite = [
  Color.TextGeneral,
  Color.TextGeneralSecondary,
  Color.TextAdmin,
  Color.TextSideInput,
  Color.TextSecondary,
  Color.VensaTextError,
  Color.TextInfo,
  Color.TextFaded,
  Color.GeneralPlaceholder,
  Color.GeneralSubdued,
  Color.GeneralGood,
  Color.GeneralGoodDark,
  Color.GeneralProgress,
  Color.GeneralTabActive,
  Color.GeneralTabInactive,
  Color.PrimaryBlue,
  Color.Gray40,
  Color.Blue45,
  Color.Neutral_20,
  Color.Neutral_40,
  Color.VensaBlue15,
  Color.ButtonOutlinedText,
  Color.ButtonBlueText,
  Color.SearchPlaceholder,
  Color.Error,
].map((text): Pair => [text, Color.BackgroundNotChat]);

/**
 * Pairs whose ground varies. A new text and ground used together must be added by hand to be
 * checked.
 */
const elsewhere: Pair[] = [
  [Color.ButtonContainedText, Color.Blue45],
  [Color.ButtonContainedDisabledText, Color.Gray90],
  [Color.TextOverAction, Color.chatItemCta],
  [Color.TextOverAction, Color.QuestionnaireSubmitButton],
  [Color.TextOverAction, Color.DisclaimerAcceptButton],
  [Color.TextGeneral, Color.CTA1],
  [Color.QuestionnaireSubmitButton, Color.CTA1],
  [Color.ChatUserText, Color.ChatUserBubble],
  [Color.TextGeneral, Color.MenuBubble],
  [Color.CtaOverBubble, Color.NotifierBubble],
  [Color.TextOverChat, Color.NotifierBubble],
  [Color.OnError, Color.Error],
  [Color.Neutral_20, Color.Neutral_90],
  [Color.TextGeneral, Color.LabelDefault],
  [Color.LocationPickerLabelTextLight, Color.LabelSelectedLight],
  [Color.TopBannerText, Color.TopBannerBackground],
  [Color.VensaToastTextError, Color.VensaToastErrorBackground],
  [Color.VensaToastTextSuccess, Color.VensaToastErrorBackground],
  [Color.GeneralGoodDark, Color.LabelBackground],
  [Color.TextGeneral, Color.BackgroundWarning],
  [Color.TextSecondary, Color.FocusBkg],
  [Color.TextSecondary, Color.SurfaceDim],
  [Color.GeneralSubdued, Color.BackgroundIrr],
  [Color.PrimaryBlue, Color.Green90],
];

/** Both colours of these belong to the brands, which chose them brighter. */
const brand: Pair[] = [
  [Color.TextOverAction, Color.BrandPrimary],
  [Color.ChatZelkText, Color.ChatZelkBubble],
  [Color.GeneralActionInverse, Color.ChatZelkBubble],
  [Color.ButtonContainedText, Color.BrandSecondary],
  [Color.GeneralAction, Color.BackgroundNotChat],
  [Color.TextLink, Color.BackgroundNotChat],
  [Color.InfoLink, Color.BackgroundNotChat],
  [Color.GeneralAlert, Color.BackgroundNotChat],
  [Color.TextError, Color.BackgroundNotChat],
];

// The first item of each row fills %s in the title, so a failure names its edition.
describe.each([
  ['main', mainPalette],
  ['medical centre', medicalCentrePalette],
  ['clinic', clinicPalette],
  ['hospital network', hospitalNetworkPalette],
])('palette of the %s edition', (_, palette) => {
  test('texts can be read on their ground', () => {
    // Comparing with an empty list makes a failure print every faint pair at once, not just the
    // first.
    expect(tooFaint(palette, [...onWhite, ...elsewhere], TEXT)).toEqual([]);
    expect(tooFaint(palette, brand, LARGE_TEXT)).toEqual([]);
  });
});

/**
 * Returns readable labels such as the text name, "on" and the ground name.
 */
function tooFaint(palette: Palette, pairs: Pair[], least: number): string[] {
  return pairs
    .filter(([text, ground]) => contrast(palette, text, ground) < least)
    .map(([text, ground]) => `${text} on ${ground}`);
}

function contrast(palette: Palette, text: ColorName, ground: ColorName): number {
  // Sorting puts the darker first whichever of the two is the text. The comparator is needed
  // because a plain sort compares numbers as strings.
  const [dark = 0, light = 0] = [luminance(palette[text]), luminance(palette[ground])].sort((a, b) => a - b);
  // Black and white give 1.05 / 0.05, which is 21; equal colours give 1.
  return (light + 0.05) / (dark + 0.05);
}

/**
 * Expects a hash and six hex digits; the slices at 1, 3 and 5 take '2B', '8F' and 'FF' from
 * '#2B8FFF', or 43, 143 and 255.
 */
function luminance(color = ''): number {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((start) => {
    const share = Number.parseInt(color.slice(start, start + 2), 16) / 255;
    // Undoes the sRGB encoding, which is linear near black and a power curve above it. The channel
    // 128 is a share of 0.502 and becomes about 0.216.
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  // The weights add up to 1, so white comes to 1; green counts most because the eye is most
  // sensitive to it.
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}
