import MarkdownIt, { type Token } from 'markdown-it';

const markdown = new MarkdownIt();

/** Markdown as it reads without its marks; paragraphs and list items keep their own lines. */
export function toPlainText(text: string | undefined): string {
  if (!text) return '';
  return markdown.parse(text, {}).map(readBlock).join('').trim();
}

function readBlock(token: Token): string {
  if (token.type === 'inline') return `${(token.children ?? []).map(readInline).join('')}\n`;
  return token.type === 'fence' || token.type === 'code_block' ? token.content : '';
}

function readInline(token: Token): string {
  return token.type === 'softbreak' || token.type === 'hardbreak' ? '\n' : token.content;
}
