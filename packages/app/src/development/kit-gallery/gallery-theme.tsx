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
import { createTypo } from '#/theme/src/type-styles/type-style';
import { configuration } from '#/utils/src/configuration/configuration';
import type { PartnerType } from '#/wire/src/editions';
import { maxFontSizeMultiplier } from '#/zelkui/src/style/max-font-size-multiplier';
import { drelmContentful } from '../../utils/contentful/content-store';
import { readBundle } from '../../utils/contentful/stored-bundle';

interface GalleryThemeProps {
  edition: PartnerType;
  isRtl: boolean;
  /** Texts as large as the phone's setting makes them at most. */
  isLarge: boolean;
  children: ReactNode;
}

/** Any edition and direction in one running build, which the app itself fixes at its start. */
export function GalleryTheme({ edition, isRtl, isLarge, children }: GalleryThemeProps) {
  const [theme, setTheme] = useState<Theme>();

  useEffect(() => {
    configuration.set('PARTNER_TYPE', edition);
    layoutDirection.setRTL(isRtl);
    const next = mergeTheme(toAppTheme(createTheme(appFonts, appRtlFonts)), isRtl);
    const shown = isLarge ? enlarge(next) : next;
    void Promise.all([fonts.load(fontFilesOf(next)), takeKeptTexts()]).then(() => setTheme(shown));
  }, [edition, isRtl, isLarge]);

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
  const { entries, assets } = await readBundle();
  drelmContentful.updateData(entries, assets);
}

function enlarge(theme: Theme): Theme {
  const scale = maxFontSizeMultiplier() ?? 1;
  const typos = Object.entries(theme.zelkui_typos).map(([name, { raw }]) => [
    name,
    createTypo(raw.fontFamily, raw.fontSize * scale, (raw.lineHeight ?? 0) * scale),
  ]);
  return { ...theme, zelkui_typos: Object.fromEntries(typos) };
}
