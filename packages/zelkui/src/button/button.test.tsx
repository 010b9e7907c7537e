/*
 * Checks the box that a button draws and what being disabled does to it. A helper renders the
 * button within the theme and returns its flattened style, which the table of cases and the last
 * test then compare with the expected values.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { PartnerType } from '#/wire/src/editions';
import { Themed } from '../test/themed';
import { Button, type ButtonProps } from './button';

/**
 * The props come after the title, so a case could replace it. Flattening merges the style list
 * into one object, where later entries win.
 */
function draw(props: ButtonProps) {
  render(<Button title="Go on" {...props} />, { wrapper: Themed });
  return StyleSheet.flatten(screen.getByRole('button').props.style);
}

test.each<[string, ButtonProps, object]>([
  [
    'primary',
    {},
    { minHeight: 40, minWidth: 120, borderRadius: 20, backgroundColor: '#2B8FFF', elevation: 5, opacity: 1 },
  ],
  ['a radius only chooses the slight corner', { borderRadius: 12 }, { borderRadius: 6 }],
  ['the call to action keeps its own radius', { type: 'chatItemCta', borderRadius: 12 }, { borderRadius: 12 }],
  ['the clinic', { partnerType: PartnerType.ORVANE_CRESH }, { minWidth: '92%', borderRadius: 6 }],
  ['an icon alone', { icon: 'closeX' }, { minHeight: 40, backgroundColor: 'transparent', minWidth: undefined }],
])('%s', (_, props, expected) => {
  // Matches the listed styles and ignores the rest, so a case names just what it is about.
  expect(draw(props)).toMatchObject(expected);
});

test('a disabled button fades, casts no shadow and takes no press', () => {
  const onPress = jest.fn();
  const style = draw({ disabled: true, onPress });
  fireEvent.press(screen.getByText('Go on'));
  expect(onPress).not.toHaveBeenCalled();
  expect(style.opacity).toBe(0.25);
  // The enabled primary button above has an elevation of 5.
  expect(style.elevation).toBeUndefined();
});
