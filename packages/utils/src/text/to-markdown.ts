/** Words that somebody has typed, as a part of a Markdown text that shows them as they are. */
export function toMarkdown(typed: string): string {
  return typed.replace(/[!-/:-@[-`{-~]/g, '\\$&');
}
