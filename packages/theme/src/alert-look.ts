import type { AlertLook } from '#/platform/src/alerts/types';
import type { Theme } from './merge-theme';

/** An alert that the app has to draw itself looks like the edition's own popups and buttons. */
export function alertLook({ zelkui_typos: typos, zelkui_colors: colors }: Theme): AlertLook {
  return {
    font: typos.body_mobile?.raw.fontFamily,
    boldFont: typos.body_mobile_bold?.raw.fontFamily,
    text: colors.text_general,
    accent: colors.blue_45,
    onAccent: colors.button_contained_text,
    danger: colors.vensa_text_error,
  };
}
