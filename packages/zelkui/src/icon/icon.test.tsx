/*
 * Checks when an icon is mirrored, and what is left of one whose name the theme doesn't know.
 * Mirroring is read from the flattened style, where a horizontal scale of -1 stands for it.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { layoutDirection } from '#/platform/src/layout-direction';
import { fakeLayoutDirection } from '#/platform/src/layout-direction/fake';
import { Themed } from '../test/themed';
import { Icon, type IconProps } from './icon';

// The layout direction is shared by the tests in this file, so a right-to-left case would
// otherwise reach into the next one.
afterEach(() => fakeLayoutDirection.reset());

// The chevron is drawn pointing right, so asking for "right" changes nothing. Turning it left and
// mirroring it for the layout cancel each other out.
test.each<[string, boolean, Partial<IconProps>, boolean]>([
  ['as drawn', false, {}, false],
  ['turned to the left', false, { orientation: 'left' }, true],
  ['turned to the right', false, { orientation: 'right' }, false],
  ['mirrored with the layout', true, { flipRTL: true }, true],
  ['turned and mirrored', true, { orientation: 'left', flipRTL: true }, false],
  ['unmirrored from left to right', false, { flipRTL: true }, false],
])('a chevron %s', (_, isRtl, props, isMirrored) => {
  layoutDirection.setRTL(isRtl);
  render(<Icon name="chevron" testID="icon" {...props} />, { wrapper: Themed });
  const { transform } = StyleSheet.flatten(screen.getByTestId('icon').props.style);
  expect(transform).toEqual(isMirrored ? [{ scaleX: -1 }] : undefined);
});

test('an unknown name leaves an empty box of the size asked for', () => {
  // The wide type is needed: a literal that isn't a known icon name would be refused by the
  // compiler.
  const sent: string = 'no_such_icon';
  render(<Icon name={sent} size={30} testID="icon" />, { wrapper: Themed });
  expect(screen.getByTestId('icon').children).toHaveLength(0);
  expect(StyleSheet.flatten(screen.getByTestId('icon').props.style)).toMatchObject({ width: 30, height: 30 });
});
