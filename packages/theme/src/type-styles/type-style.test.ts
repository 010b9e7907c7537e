/*
 * Checks that definitions and a font map combine into native and CSS type styles.
 */
import { appFonts } from '../fonts/font-maps';
import { typoDefinitionsToSpecs } from './type-style';
import { createTypographyDefinition } from './typography-definition';

test('a type style takes its family from its weight, and a line height only where it has one', () => {
  // The first definition names a family of its own, to show that the weight decides; the second
  // has a line height of zero.
  const styles = typoDefinitionsToSpecs(
    {
      body: createTypographyDefinition('regular', 16, 22, 'Some Other Font'),
      number: createTypographyDefinition('light', 40, 0),
    },
    appFonts,
  );
  // Zero stays in the raw form but leaves the CSS without a line-height, since the CSS builder
  // tests for truthiness.
  expect(styles).toEqual({
    body: {
      raw: { fontFamily: 'sofiapro-regular', fontSize: 16, lineHeight: 22 },
      css: "font-family: 'sofiapro-regular'; font-size: 16px; line-height: 22px;",
    },
    number: {
      raw: { fontFamily: 'sofiapro-light', fontSize: 40, lineHeight: 0 },
      css: "font-family: 'sofiapro-light'; font-size: 40px;",
    },
  });
});
