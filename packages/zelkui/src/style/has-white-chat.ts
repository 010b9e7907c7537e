import type { Theme } from '#/theme/src/merge-theme';

/** Some editions chat on white ground, where content made for the chat's colour would vanish. */
export function hasWhiteChat({ zelkui_colors: colors }: Theme): boolean {
  return colors.background_chat === colors.background_not_chat;
}
