import { render, screen } from '@testing-library/react-native';
import { WebView } from './index.native';

jest.mock('react-native-webview', () => ({ WebView: require('react-native').View }));

const REDIRECT = 'https://accounts.invalid/tokens?kat=1';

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
