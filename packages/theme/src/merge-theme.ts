import type { AppTheme } from './app-theme';

/** The theme as components read it. */
export type Theme = Omit<AppTheme, 'zelkui_typos_rtl'>;

/** In a right-to-left language its type styles replace the others of the same name whole. */
export function mergeTheme({ zelkui_typos_rtl, ...theme }: AppTheme, isRtl: boolean): Theme {
  if (!isRtl) return theme;
  return { ...theme, zelkui_typos: { ...theme.zelkui_typos, ...zelkui_typos_rtl } };
}
