import { useEffect } from 'react';
import { ThemeProvider } from 'styled-components/native';
import { getAppTheme } from '#/theme/src/app-theme';
import { LoaderView } from './loader-view';
import { noteEarlyShowing } from './shortest-showing';

/**
 * The loader as it looks before it begins. It has no text, so it waits neither for fonts nor for the language, and takes
 * the theme unmerged: merging it makes all icons.
 */
export function WaitingLoader() {
  useEffect(noteEarlyShowing, []);
  return (
    <ThemeProvider theme={getAppTheme()}>
      <LoaderView progress={0} isWaiting />
    </ThemeProvider>
  );
}
