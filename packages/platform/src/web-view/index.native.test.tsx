import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { WebView } from './index.native';

jest.mock('react-native-webview', () => ({ WebView: require('react-native').View }));

const REDIRECT = 'https://accounts.invalid/tokens?kat=1';

test.each([
  'javascript:steal()',
  ' javascript:steal()',
  'java\nscript:steal()',
  'data:text/html,<script>steal()</script>',
  'file:///data/data/app/shared_prefs/tokens.xml',
  'http://accounts.invalid',
  '//accounts.invalid',
  'do-close:close',
])('opens no %j, neither as its page nor when a page leads there', (address) => {
  const { rerender } = render(<WebView testID="page" uri={address} renderError={() => <Text>Not opened</Text>} />);
  expect(screen.getByText('Not opened')).toBeOnTheScreen();
  rerender(<WebView testID="page" uri="https://accounts.invalid" />);
  expect(screen.getByTestId('page').props.onShouldStartLoadWithRequest({ url: address })).toBe(false);
});

test.each([
  ['iOS', { isTopFrame: true }, [REDIRECT]],
  ['Android, which names no frame', {}, [REDIRECT]],
  ['a frame inside the page', { isTopFrame: false }, []],
])('follows the redirects of the page alone: %s', (_, frame, expected) => {
  const started: string[] = [];
  render(<WebView testID="page" uri="https://accounts.invalid" onLoadStart={({ url }) => started.push(url)} />);
  expect(screen.getByTestId('page').props.onShouldStartLoadWithRequest({ url: REDIRECT, ...frame })).toBe(true);
  expect(started).toEqual(expected);
});

test('a private page finds no cookies', () => {
  render(<WebView testID="page" uri="https://accounts.invalid" isPrivate />);
  expect(screen.getByTestId('page').props.incognito).toBe(true);
});

test('no page learns where the phone is', () => {
  render(<WebView testID="page" uri="https://accounts.invalid" />);
  expect(screen.getByTestId('page').props.geolocationEnabled).toBe(false);
});
