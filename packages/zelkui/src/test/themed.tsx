import type { PropsWithChildren } from 'react';
import { ThemeProvider } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { provideContent } from '#/services/src/testing/provide-content';
import { toAppTheme } from '#/theme/src/app-theme';
import { createTheme } from '#/theme/src/create-theme';
import { appFonts, appRtlFonts } from '#/theme/src/fonts/font-maps';
import { mergeTheme } from '#/theme/src/merge-theme';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';

provideContent({
  'common.close.popup': 'Close Pop-up',
  'common.loading': 'Loading…',
  'common.progress': 'Progress: {{percent}}% completed',
  'common.required': 'required',
  'phone.country.search': 'Search countries',
});
Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());

const theme = mergeTheme(toAppTheme(createTheme(appFonts, appRtlFonts)), false);

/** What components of the kit need around them in a test: the main edition's theme, and its services. */
export function Themed({ children }: PropsWithChildren) {
  return <ThemeProvider theme={theme}>{children}</ThemeProvider>;
}
