const NUMBER =
  /(?<=\b(?:call|text|dial|llame al|al|line now:|ahora:) (?:\*\*)?)(?:911|988|1-800-222-1222)(?!\d|[^[\]\n]*\]\()/gi;

/** Where a Markdown text advises to call for help, the number can be pressed. */
export function linkHelpLines(text: string): string {
  return text.replace(NUMBER, (number) => `[${number}](tel:${number.replaceAll('-', '')})`);
}
