import { useLayoutEffect } from 'react';
import { ThemeProvider } from 'styled-components/native';
import { getAppTheme } from '#/theme/src/app-theme';
import { LoaderView } from './loader-view';
import { noteEarlyShowing } from './shortest-showing';

/**
 * The loader as it looks before it begins. It has no text, so it waits neither for fonts nor for the language, and takes
 * the theme unmerged: merging it makes all icons.
 */
export function WaitingLoader() {
  // With the first picture. A plain effect would wait for the app's code to be read.
  useLayoutEffect(() => void requestAnimationFrame(noteEarlyShowing), []);
  return (
    <ThemeProvider theme={getAppTheme()}>
      <LoaderView progress={0} isWaiting />
    </ThemeProvider>
  );
}
