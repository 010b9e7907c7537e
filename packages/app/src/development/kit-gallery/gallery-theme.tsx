/*
 * Rebuilds the theme whenever the edition or direction changes, and renders its children under it.
 * The choice goes first into the shared configuration and layout direction, then a theme is built,
 * and the state takes it once fonts and stored texts are ready.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { ThemeProvider } from 'styled-components/native';
import { fonts } from '#/platform/src/fonts';
import { LayoutDirectionRoot, layoutDirection } from '#/platform/src/layout-direction';
import { toAppTheme } from '#/theme/src/app-theme';
import { createTheme } from '#/theme/src/create-theme';
import { fontFilesOf } from '#/theme/src/fonts/font-files';
import { appFonts, appRtlFonts } from '#/theme/src/fonts/font-maps';
import { mergeTheme, type Theme } from '#/theme/src/merge-theme';
import { configuration } from '#/utils/src/configuration/configuration';
import type { PartnerType } from '#/wire/src/editions';
import { drelmContentful } from '../../utils/contentful/content-store';
import { readBundle } from '../../utils/contentful/stored-bundle';

interface GalleryThemeProps {
  edition: PartnerType;
  isRtl: boolean;
  children: ReactNode;
}

/** Any edition and direction in one running build, which the app itself fixes at its start. */
export function GalleryTheme({ edition, isRtl, children }: GalleryThemeProps) {
  const [theme, setTheme] = useState<Theme>();

  useEffect(() => {
    // createTheme is not given the edition as an argument; it is only put into the configuration
    // here, so this has to come before the theme is built.
    configuration.set('PARTNER_TYPE', edition);
    layoutDirection.setRTL(isRtl);
    const next = mergeTheme(toAppTheme(createTheme(appFonts, appRtlFonts)), isRtl);
    void Promise.all([fonts.load(fontFilesOf(next)), takeKeptTexts()]).then(() => setTheme(next));
  }, [edition, isRtl]);

  // Empty only before the first theme. On later changes the former theme stays in state, so the
  // children remain mounted until the next one is ready.
  if (!theme) return null;
  return (
    <LayoutDirectionRoot>
      <SafeAreaProvider>
        <ThemeProvider theme={theme}>{children}</ThemeProvider>
      </SafeAreaProvider>
    </LayoutDirectionRoot>
  );
}

/** Most texts are there once the app itself has been open. */
async function takeKeptTexts(): Promise<void> {
  const { bundle } = await readBundle();
  drelmContentful.updateData(bundle.entries, bundle.assets);
}
