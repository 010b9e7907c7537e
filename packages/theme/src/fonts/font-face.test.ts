/*
 * Checks that withFontFace turns a family with a weight or slant into the single family drawn that
 * way, and that an unknown family comes back with its weight untouched.
 */
import { withFontFace } from './font-face';

test.each([
  ['a weight', { fontFamily: 'sofiapro-regular', fontWeight: 'bold' }, { fontFamily: 'sofiapro-bold' }],
  ['a number', { fontFamily: 'Univers Bold', fontWeight: '400' }, { fontFamily: 'Univers' }],
  ['a slant', { fontFamily: 'sofiapro-bold', fontStyle: 'italic' }, { fontFamily: 'sofiapro-italic' }],
  [
    'a display face',
    { fontFamily: 'GTSuperDisplay-Regular', fontWeight: '600' },
    { fontFamily: 'GTSuperDisplay-Regular' },
  ],
  ['a font of the system', { fontFamily: 'System', fontWeight: '600' }, { fontFamily: 'System', fontWeight: '600' }],
] as const)('%s picks the family that is drawn so', (_, style, expected) => {
  // A fontWeight or fontStyle left beside a known family would fail the comparison.
  expect(withFontFace(style)).toEqual(expected);
});
