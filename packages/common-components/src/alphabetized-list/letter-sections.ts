import { toPlainText } from '#/utils/src/text/to-plain-text';
import { type SearchItem, titleOf } from '../search/search-item';

export const HEADER_HEIGHT = 50;
export const CELL_HEIGHT = 40;

export interface LetterSection {
  title: string;
  data: SearchItem[];
}

/** Accents and case don't count, and what begins with no letter stands under "#". A section keeps the entries' order. */
export function groupByFirstLetter(entries: SearchItem[], locale: string): LetterSection[] {
  const groups = new Map<string, SearchItem[]>();
  for (const entry of entries) {
    const first = toPlainText(titleOf(entry.name)).normalize('NFD').charAt(0);
    const title = /\p{L}/u.test(first) ? first.toLocaleUpperCase(locale) : '#';
    groups.set(title, [...(groups.get(title) ?? []), entry]);
  }
  return [...groups].map(([title, data]) => ({ title, data })).sort((one, other) => (one.title < other.title ? -1 : 1));
}

/** Where each element of the list lies, so that it can jump to rows that it hasn't drawn. It counts a footer for each section. */
export function layOut(sections: LetterSection[]): { index: number; offset: number; length: number }[] {
  let end = 0;
  return sections
    .flatMap(({ data }) => [HEADER_HEIGHT, ...data.map(() => CELL_HEIGHT), 0])
    .map((length, index) => {
      end += length;
      return { index, offset: end - length, length };
    });
}
