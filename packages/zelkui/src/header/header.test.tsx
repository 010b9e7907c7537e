/*
 * Renders the header inside the theme and checks what a user meets: a title that stands out from
 * its ground, and buttons that can be found by their spoken names and do what they were given.
 * Colours are read from the flattened style of the title.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { ThemeProvider, useTheme } from 'styled-components/native';
import { Themed } from '../test/themed';
import { CENTER_TITLE_TEST_ID } from './center-section';
import { Header } from './header';

/**
 * Reads the screen anew at each call, so it also holds after a rerender.
 */
const titleColor = () => StyleSheet.flatten(screen.getByTestId(CENTER_TITLE_TEST_ID).props.style).color;

test('the title is light on the chat colour and dark on white', () => {
  render(<Header centerTitle="Labs" />, { wrapper: Themed });
  expect(titleColor()).toBe('#FFFFFF');
  screen.rerender(<Header invert centerTitle="Labs" />);
  expect(titleColor()).toBe('#00406B');
});

/**
 * Lays a changed theme over the one from Themed. The colours are copied first, so the theme that
 * other tests use stays as it was.
 */
function WhiteChat() {
  const theme = useTheme();
  const colors = { ...theme.zelkui_colors, background_chat: '#FFFFFF' };
  return (
    <ThemeProvider theme={{ ...theme, zelkui_colors: colors }}>
      <Header centerTitle="Labs" />
    </ThemeProvider>
  );
}

// No invert is passed here: the header has to turn to dark text by itself.
test('an edition that chats on white ground can read its titles', () => {
  render(<WhiteChat />, { wrapper: Themed });
  expect(titleColor()).toBe('#00406B');
});

test('back and close are found by their labels', () => {
  const [back, close] = [jest.fn(), jest.fn()];
  render(<Header showBack onLeftIconPress={back} rightIconName="closeX" onRightIconPress={close} />, {
    wrapper: Themed,
  });
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  // LeftSection gives a fallback text for its label and RightSection gives none, which is why the
  // key itself is expected here.
  fireEvent.press(screen.getByRole('button', { name: 'common.close' }));
  expect(back).toHaveBeenCalledTimes(1);
  expect(close).toHaveBeenCalledTimes(1);
});

// Without its own label this button would be called "Back", whatever its icon.
test('a close button at the start says what it does', () => {
  const close = jest.fn();
  render(<Header leftIconName="closeX" accessibilityLabelLeftBtn="Close" onLeftIconPress={close} />, {
    wrapper: Themed,
  });
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(close).toHaveBeenCalledTimes(1);
});

test('a right icon without an action is left out', () => {
  // Leaving out the left section removes its placeholder button, so the query speaks for the right
  // side alone.
  render(<Header noLeftSection rightIconName="closeX" />, { wrapper: Themed });
  expect(screen.queryByRole('button')).toBeNull();
});
