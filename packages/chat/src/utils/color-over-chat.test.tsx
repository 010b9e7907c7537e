import { editionNames, fakeConfiguration } from '#/platform/src/configuration/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createTheme } from '#/theme/src/create-theme';
import { contrast, VISIBLE } from '#/theme/src/palettes/contrast';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { chatGround, colorOverChat } from './color-over-chat';

Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
afterEach(() => fakeConfiguration.reset());

test.each(editionNames)('what stands on the chat of %s can be seen', (edition) => {
  fakeConfiguration.switchEdition(edition);
  const palette = createTheme().zelkui_colors.styleSafe;
  const [ink = '', ground = ''] = [colorOverChat(), chatGround()].map((name) => palette[name]);
  expect(contrast(ink, ground)).toBeGreaterThanOrEqual(VISIBLE);
});
