import type { PropsWithChildren } from 'react';
import { ThemeProvider } from 'styled-components/native';
import { Container } from '#/services/src/container';
import type { Content } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { toAppTheme } from '#/theme/src/app-theme';
import { createTheme } from '#/theme/src/create-theme';
import { appFonts, appRtlFonts } from '#/theme/src/fonts/font-maps';
import { mergeTheme } from '#/theme/src/merge-theme';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';

// Texts are their defaults, or their keys where they have none.
const getString = (key: string, text = key) => text;
const content: Content = Object.assign(Object.create(null), { getString, getLongString: getString });
Container.registerProvider(Ids.Content, () => content);
Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());

const theme = mergeTheme(toAppTheme(createTheme(appFonts, appRtlFonts)), false);

/** What components of the kit need around them in a test: the main edition's theme, and its services. */
export function Themed({ children }: PropsWithChildren) {
  return <ThemeProvider theme={theme}>{children}</ThemeProvider>;
}
