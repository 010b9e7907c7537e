import MarkdownIt, { type Token } from 'markdown-it';
import { resetAtLogout } from '#/utils/src/async/session-scope';

export type Inline =
  | { kind: 'text'; text: string }
  | { kind: 'code'; text: string }
  | { kind: 'strong' | 'em' | 'strike'; children: Inline[] }
  | { kind: 'link'; href: string; children: Inline[] };

export type Block =
  | { kind: 'paragraph'; children: Inline[] }
  | { kind: 'heading'; level: number; children: Inline[] }
  | { kind: 'list'; firstNumber?: number; items: Block[][] }
  | { kind: 'quote'; children: Block[] }
  | { kind: 'rule' };

const markdown = new MarkdownIt().disable('table');

/** The texts of a screen come back whenever it is opened, or scrolled. */
const parsed = new Map<string, Block[]>();
const MOST_PARSED = 500;
resetAtLogout(() => parsed.clear());

export function parseMarkdown(source: string): Block[] {
  const known = parsed.get(source);
  if (known) return known;
  if (parsed.size === MOST_PARSED) parsed.clear();
  const blocks = readBlocks(markdown.parse(source, {}));
  parsed.set(source, blocks);
  return blocks;
}

/** Tokens come in one row, with an opening and a closing one around what an element holds. */
function readBlocks(tokens: Token[]): Block[] {
  const blocks: Block[] = [];
  for (let at = 0; at < tokens.length; at += 1) {
    const token = tokens[at];
    if (!token) break;
    const end = token.nesting === 1 ? closingOf(tokens, at) : at;
    const inside = tokens.slice(at + 1, end);
    const block = readBlock(token, inside);
    if (block) blocks.push(block);
    at = end;
  }
  return blocks;
}

function readBlock(token: Token, inside: Token[]): Block | undefined {
  const children = readInlines(inside[0]?.children ?? []);
  switch (token.type) {
    case 'paragraph_open':
      return { kind: 'paragraph', children };
    case 'heading_open':
      return { kind: 'heading', level: Number(token.tag.slice(1)), children };
    case 'bullet_list_open':
      return { kind: 'list', items: readItems(inside) };
    case 'ordered_list_open':
      return { kind: 'list', firstNumber: Number(token.attrGet('start') ?? 1), items: readItems(inside) };
    case 'blockquote_open':
      return { kind: 'quote', children: readBlocks(inside) };
    case 'fence':
    case 'code_block':
      return { kind: 'paragraph', children: [{ kind: 'code', text: token.content.trimEnd() }] };
    case 'hr':
      return { kind: 'rule' };
    default:
      return undefined;
  }
}

function readItems(tokens: Token[]): Block[][] {
  const items: Block[][] = [];
  for (let at = 0; at < tokens.length; at = closingOf(tokens, at) + 1) {
    items.push(readBlocks(tokens.slice(at + 1, closingOf(tokens, at))));
  }
  return items;
}

function readInlines(tokens: Token[]): Inline[] {
  const inlines: Inline[] = [];
  for (let at = 0; at < tokens.length; at += 1) {
    const token = tokens[at];
    if (!token) break;
    const end = token.nesting === 1 ? closingOf(tokens, at) : at;
    inlines.push(readInline(token, tokens.slice(at + 1, end)));
    at = end;
  }
  return inlines;
}

function readInline(token: Token, inside: Token[]): Inline {
  switch (token.type) {
    case 'strong_open':
      return { kind: 'strong', children: readInlines(inside) };
    case 'em_open':
      return { kind: 'em', children: readInlines(inside) };
    case 's_open':
      return { kind: 'strike', children: readInlines(inside) };
    case 'link_open':
      return { kind: 'link', href: token.attrGet('href') ?? '', children: readInlines(inside) };
    case 'code_inline':
      return { kind: 'code', text: token.content };
    case 'softbreak':
    case 'hardbreak':
      return { kind: 'text', text: '\n' };
    default:
      return { kind: 'text', text: token.content };
  }
}

function closingOf(tokens: Token[], opening: number): number {
  let depth = 0;
  for (let at = opening; at < tokens.length; at += 1) {
    depth += tokens[at]?.nesting ?? 0;
    if (depth === 0) return at;
  }
  return tokens.length;
}

/** All that a piece of text shows, without its marks. */
export function textOf(inlines: Inline[]): string {
  return inlines.map((inline) => ('text' in inline ? inline.text : textOf(inline.children))).join('');
}
