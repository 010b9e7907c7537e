/*
 * Builds the theme of each edition from the same given fonts and compares colours, type styles and
 * icons. The edition is switched in the shared configuration fake, which is reset after each test.
 */
import { fakeConfiguration } from '#/platform/src/configuration/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { createTheme } from './create-theme';
import { appFonts, appRtlFonts } from './fonts/font-maps';

Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
afterEach(() => fakeConfiguration.reset());

// Each edition has its own colours; two partners also bring their fonts, for both writing directions.
test.each([
  ['zelk', 149, '#2B8FFF', 'sofiapro-regular', 'PloniDL1.1AAA-Regular'],
  ['pravel', 147, '#124054', 'sofiapro-regular', 'PloniDL1.1AAA-Regular'],
  ['orvane-cresh', 142, '#FFFFFF', 'OrvaneClinicSans-Regular', 'OrvaneClinicSans-Regular'],
  ['wendril', 140, '#FFFFFF', 'Univers', 'Univers'],
])('theme of %s', (edition, colorCount, chat, font, rtlFont) => {
  // Has to come before `createTheme`, which picks the edition when it is called.
  fakeConfiguration.switchEdition(edition);
  const theme = createTheme(appFonts, appRtlFonts);
  const palette = theme.zelkui_colors.styleSafe;
  // The exact count shows a colour that was lost or added by accident, even if no other check
  // names it.
  expect(Object.keys(palette)).toHaveLength(colorCount);
  expect(palette.background_chat).toBe(chat);
  expect(palette.switch_on).toBeUndefined();
  // All rows pass in the same fonts, so "Univers" can only come from the edition itself.
  expect(theme.zelkui_typos.system_regular?.raw.fontFamily).toBe(font);
  expect(theme.zelkui_typos_rtl.system_regular?.raw).toEqual({ fontFamily: rtlFont, fontSize: 16, lineHeight: 17 });
});

test('partner editions tick their boxes in their own colours', () => {
  const [main, pravel, wendril] = ['zelk', 'pravel', 'wendril'].map((edition) => {
    fakeConfiguration.switchEdition(edition);
    return createTheme().zelkui_icons.checked;
  });
  // A set keeps equal values once: if two editions shared an icon, its size would be 2.
  expect(new Set([main, pravel, wendril]).size).toBe(3);
});
