import { type FoundLink, findLinks } from '#/utils/src/links/find-links';
import type { Block, Inline } from './parse-markdown';

/** Whose words a text holds: somebody has typed them, or nothing tells whether a service has put them together. */
export type Writer = 'person' | 'unknown';

/** What a bare address reads. */
export type LabelLink = (address: string, type: FoundLink['type']) => string;

const LABELLED_LINK = String.raw`\[([^[\]\n]+)\]\(((?:(?:https?|[a-z]\w*(?:\.[\w-]+)+)://|mailto:|tel:)[^\s()]+)\)`;

/** Around whole words alone, and beside no digit: no dose, sign or list is written so. */
const STRONG = String.raw`(?<=^|[\s("'“‘¿¡])(\*\*|__)([^\s\d*_](?:[^\n*_]*[^\s\d*_])?)\3(?=$|[\s)"'”’.,:;!?])`;

const MARKS: Record<Writer, RegExp> = {
  person: new RegExp(LABELLED_LINK, 'g'),
  unknown: new RegExp(`${LABELLED_LINK}|${STRONG}`, 'gm'),
};

/** Lines that begin so make a list where nothing tells who has written them. Before a number it may be a minus. */
const LIST = /((?:^- [^\d\s].*(?:\n|$))+)/m;

/** A text that isn't Markdown. It keeps every character, but for the marks of what can only be a list, a link or a strong word. */
export function readWritten(text: string, writer: Writer, labelLink?: LabelLink): Block[] {
  const toParagraph = (words: string): Block => ({
    kind: 'paragraph',
    children: readInlines(words, writer, labelLink),
  });
  const parts = text.split(LIST);
  if (writer === 'person' || parts.length === 1) return [toParagraph(text)];
  return parts.flatMap((part, index): Block[] => {
    const words = part.trim();
    if (!words) return [];
    if (index % 2 === 0) return [toParagraph(words)];
    return [{ kind: 'list', items: words.split('\n').map((line) => [toParagraph(line.slice(2))]) }];
  });
}

function readInlines(text: string, writer: Writer, labelLink?: LabelLink): Inline[] {
  const inlines: Inline[] = [];
  let end = 0;
  for (const match of text.matchAll(MARKS[writer])) {
    const [whole, label = '', href, , strong = ''] = match;
    inlines.push(
      ...linkAddresses(text.slice(end, match.index), labelLink),
      href
        ? { kind: 'link', href, children: [{ kind: 'text', text: label }] }
        : { kind: 'strong', children: readInlines(strong, 'person', labelLink) },
    );
    end = match.index + whole.length;
  }
  return [...inlines, ...linkAddresses(text.slice(end), labelLink)];
}

function linkAddresses(text: string, labelLink: LabelLink = (address) => address): Inline[] {
  const inlines: Inline[] = [];
  let end = 0;
  for (const { value, type, href, index } of findLinks(text)) {
    inlines.push({ kind: 'text', text: text.slice(end, index) });
    inlines.push({ kind: 'link', href, children: [{ kind: 'text', text: labelLink(value, type) }] });
    end = index + value.length;
  }
  return [...inlines, { kind: 'text', text: text.slice(end) }];
}
