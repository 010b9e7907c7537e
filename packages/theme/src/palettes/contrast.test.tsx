/*
 * Runs the contrast checks on the palette that createTheme delivers for each edition, so it tests
 * the assembled theme and not the palette files. Each run switches the fake configuration, builds
 * a theme, and then tests three groups: ordinary pairs, brand pairs with a lower threshold, and
 * grounds that need only one readable text out of two. The configuration is shared between tests
 * and is reset after each.
 */
import { editionNames, fakeConfiguration } from '#/platform/src/configuration/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { Color, type ColorName } from '#/zelkui/src/color';
import { createTheme } from '../create-theme';
import { contrast, READABLE, VISIBLE } from './contrast';
import type { Palette } from './palette';

/**
 * Text first, ground second; tooFaint relies on this order for its labels.
 */
type Pair = [text: ColorName, ground: ColorName];

/**
 * These share one ground, so only the text is listed, and the map below completes the pairs.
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
 * Pairs with a ground of their own, held to the same threshold as the list above.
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
  [Color.TextOverChat, Color.PrimaryMint],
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
  [Color.PrimaryBlue, Color.RadioBackgroundColor],
  [Color.TextGeneral, Color.Gray80],
  [Color.TextGeneral, Color.SurfaceDim],
  [Color.TextGeneral, Color.GeneralSubtle],
  [Color.TextGeneral, Color.InputsBox],
  [Color.LocationPickerLabelTextDark, Color.LabelSelectedDark],
];

/** Grounds on which the kit writes in white or in the common text colour, whichever can be read. */
const eitherWay = [Color.GeneralNotification, Color.BrandSecondary];

/** Both colours of these belong to the brands, which chose them brighter. */
const brand: Pair[] = [
  [Color.TextOverAction, Color.BrandPrimary],
  [Color.ChatZelkText, Color.ChatZelkBubble],
  [Color.GeneralActionInverse, Color.ChatZelkBubble],
  [Color.GeneralAction, Color.BackgroundNotChat],
  [Color.TextLink, Color.BackgroundNotChat],
  [Color.InfoLink, Color.BackgroundNotChat],
  [Color.GeneralAlert, Color.BackgroundNotChat],
  [Color.TextError, Color.BackgroundNotChat],
];

// Registered while the module loads, so the provider is in place before the first test builds a
// theme.
Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
// Keeps the edition chosen by one test from leaking into the next.
afterEach(() => fakeConfiguration.reset());

test.each(editionNames)('texts of %s can be read on their ground', (edition) => {
  // Must come before createTheme, so that the theme is built with this edition selected.
  fakeConfiguration.switchEdition(edition);
  const palette = createTheme().zelkui_colors.styleSafe;
  // The list of faint pairs is compared with an empty one, so a failure names each offending pair.
  expect(tooFaint(palette, [...onWhite, ...elsewhere], READABLE)).toEqual([]);
  expect(tooFaint(palette, brand, VISIBLE)).toEqual([]);
  // The code chooses between two text colours on these grounds, so neither has to pass on its own.
  for (const ground of eitherWay) {
    // Pairs both candidate texts with the same ground.
    const texts = [Color.TextOverAction, Color.TextGeneral].map((text): Pair => [text, ground]);
    // Of two candidates fewer than two may be too faint, so at least one reaches the threshold.
    // With ratios of 3.2 and 6.5 one label is returned and the check passes; with 3.2 and 4.1 both
    // are, and it fails.
    expect(tooFaint(palette, texts, READABLE).length).toBeLessThan(2);
  }
});

/** A colour that the palette lacks counts as too faint. */
function tooFaint(palette: Palette, pairs: Pair[], least: number): string[] {
  // A missing colour becomes an empty string, whose digits parse to NaN, and so does the ratio.
  // Any comparison with NaN is false, so the negated "at least" keeps such a pair, whereas a plain
  // "less than" would let it through.
  return pairs
    .filter(([text, ground]) => !(contrast(palette[text] ?? '', palette[ground] ?? '') >= least))
    .map(([text, ground]) => `${text} on ${ground}`);
}
