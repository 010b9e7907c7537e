import { type ReactNode, useEffect, useState } from 'react';
import { ThemeProvider } from 'styled-components/native';
import { alerts } from '#/platform/src/alerts';
import { fonts } from '#/platform/src/fonts';
import { LayoutDirectionRoot } from '#/platform/src/layout-direction';
import { atMost } from '#/utils/src/async/at-most';
import { isRtlLang } from '#/utils/src/locale/is-rtl-lang';
import { getStoredLanguage } from '#/utils/src/locale/stored-language';
import { createLogger } from '#/utils/src/logging/create-logger';
import { alertLook } from './alert-look';
import { getAppTheme } from './app-theme';
import { fontFilesOf } from './fonts/font-files';
import { mergeTheme, type Theme } from './merge-theme';

const logger = createLogger('theme/src/drelm-theme-provider');

/** Texts that are drawn before their font is there keep the phone's own; past this time that is the lesser evil. */
const FONT_PATIENCE = 1000;

/** Puts the edition's theme into effect, for the direction of the stored language. Draws nothing until both are known. */
export function DrelmThemeProvider({ children }: { children: ReactNode }) {
  const [theme, setTheme] = useState<Theme>();

  useEffect(() => {
    void loadTheme().then(setTheme);
  }, []);

  if (!theme) return null;
  return (
    <LayoutDirectionRoot>
      <ThemeProvider theme={theme}>{children}</ThemeProvider>
    </LayoutDirectionRoot>
  );
}

async function loadTheme(): Promise<Theme> {
  const theme = mergeTheme(getAppTheme(), await isRtlLanguage());
  alerts.setLook(alertLook(theme));
  await atMost(FONT_PATIENCE, fonts.load(fontFilesOf(theme)));
  return theme;
}

async function isRtlLanguage(): Promise<boolean> {
  try {
    const language = await getStoredLanguage();
    return !!language?.locale && isRtlLang(language.locale);
  } catch (error) {
    logger.error('The stored language cannot be read', error);
    return false;
  }
}
