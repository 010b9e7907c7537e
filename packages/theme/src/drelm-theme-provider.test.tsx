/*
 * Draws two type styles inside the provider and checks which fonts they get for the stored
 * language, for none, and for a store that fails.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useTheme } from 'styled-components/native';
import { fakeFonts } from '#/platform/src/fonts/fake';
import { fakeKeyValueStore } from '#/platform/src/key-value-store/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { LANGUAGE } from '#/utils/src/locale/stored-language';
import { DrelmThemeProvider } from './drelm-theme-provider';

Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
// A language left by one row would reach the next: the row without one follows Hebrew and expects
// left-to-right fonts.
beforeEach(() => fakeKeyValueStore.reset());

function Fonts() {
  // Hebrew changes the first of these styles only; `web_body` keeps its font.
  const { system_regular, web_body } = useTheme().zelkui_typos;
  return <Text>{`${system_regular?.raw.fontFamily} ${web_body?.raw.fontFamily}`}</Text>;
}

const LEFT_TO_RIGHT = 'sofiapro-regular sofiapro-regular';

test.each([
  ['en-US', LEFT_TO_RIGHT],
  ['he-IL', 'PloniDL1.1AAA-Regular sofiapro-regular'],
  [undefined, LEFT_TO_RIGHT],
])('the language %s decides the type styles', async (locale, fonts) => {
  if (locale) fakeKeyValueStore.items.set(LANGUAGE, JSON.stringify({ locale }));
  render(<Fonts />, { wrapper: DrelmThemeProvider });
  // Nothing is drawn at first, as the language is read asynchronously; `findByText` then waits for
  // the text.
  expect(screen.toJSON()).toBeNull();
  await screen.findByText(fonts);
  // The first name in the pair is the font of `system_regular`, for Hebrew
  // "PloniDL1.1AAA-Regular".
  expect(fakeFonts.loaded).toContain(fonts.split(' ')[0]);
});

test('the app is drawn also when the language cannot be read', async () => {
  // The failure must end in the left-to-right styles, not in a screen that stays empty.
  fakeKeyValueStore.error = new Error('storage is gone');
  render(<Fonts />, { wrapper: DrelmThemeProvider });
  await screen.findByText(LEFT_TO_RIGHT);
});
