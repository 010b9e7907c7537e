import { useEffect } from 'react';
import { ThemeProvider } from 'styled-components/native';
import { getAppTheme } from '#/theme/src/app-theme';
import { mergeTheme } from '#/theme/src/merge-theme';
import { LoaderView } from './loader-view';
import { noteEarlyShowing } from './shortest-showing';

/** The loader as it looks before it begins. It has no text, so it waits neither for fonts nor for the language. */
export function WaitingLoader() {
  useEffect(noteEarlyShowing, []);
  return (
    <ThemeProvider theme={mergeTheme(getAppTheme(), false)}>
      <LoaderView progress={0} isWaiting />
    </ThemeProvider>
  );
}
