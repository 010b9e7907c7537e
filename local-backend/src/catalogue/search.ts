import MiniSearch, { type SearchOptions } from 'minisearch';

interface Searchable {
  name: string;
  /** Further words that find it. */
  alsoKnownAs?: string;
}

/** What a list shows while somebody types, the best first: entries with all of the words. All entries for an empty text. */
export function searchAsTyped<Entry extends Searchable>(entries: Entry[], typed = '', limit?: number): Entry[] {
  const written = inPlainLetters(typed);
  if (!written) return entries.slice(0, limit);
  const words = tellingWords(written);
  // "No" may become "nose".
  const asked = words.length ? words : written.split(' ');
  return search(entries, asked, { combineWith: 'AND', prefix: true }).slice(0, limit);
}

/** The same for names, to which people add a word too many, such as a dose: half of the words are enough where none has all. */
export function searchNames<Entry extends Searchable>(entries: Entry[], typed = '', limit?: number): Entry[] {
  const found = searchAsTyped(entries, typed, limit);
  if (found.length) return found;
  return suggestFor(entries, inPlainLetters(typed).replace(OF_ANY_ILLNESS, ''), 0.5).slice(0, limit);
}

/** "Knee pain" is no pain of the back, an infected tooth none of the bladder, and one's side no effect of a medicine. */
export const OF_ANY_ILLNESS =
  /\b(pain(s|ful)?|ach(es?|ing)|hurt(s|ing)?|sore|infect(ions?|ed)|dolor(es)?|duelen?|infeccion(es)?|infectad[oa]|side(?! eff))\b/g;

/** What a sentence may be about, the best first. An entry has to know this part of the words that tell something. */
export function suggestFor<Entry extends Searchable>(entries: Entry[], sentence: string, leastKnown = 0.3): Entry[] {
  const words = tellingWords(sentence);
  return search(entries, words, { prefix: isLong, fuzzy: (word) => isLong(word) && 1 }, leastKnown);
}

const isLong = (word: string) => word.length > 4;

function search<Entry extends Searchable>(
  entries: Entry[],
  words: string[],
  options: SearchOptions,
  leastKnown = 0,
): Entry[] {
  return indexOf(entries)
    .search(words.join(' '), { boost: { name: 1.5 }, fuzzy: (word) => isLong(word) && 0.2, ...options })
    .filter(({ queryTerms }) => queryTerms.length >= leastKnown * words.length)
    .flatMap(({ id }) => entries[id] ?? []);
}

/** No list changes, and an interview looks into its own at every step. */
const indexes = new WeakMap<Searchable[], MiniSearch>();

function indexOf(entries: Searchable[]): MiniSearch {
  const known = indexes.get(entries);
  if (known) return known;
  const index = new MiniSearch({
    idField: 'key',
    fields: ['name', 'alsoKnownAs'],
    tokenize: tellingWords,
    processTerm: (word) => word,
    searchOptions: { tokenize: (asked) => asked.split(' ') },
  });
  index.addAll(entries.map(({ name, alsoKnownAs }, key) => ({ key, name, alsoKnownAs })));
  indexes.set(entries, index);
  return index;
}

const SAYS_NOTHING = new Set(
  (
    'a an n the and or but so if as of to for on in at with by from is are am was be been do does did dont doesnt will would ' +
    'can could should may have has had get got go gonna need want take see find feel send another i im ive me my we us our you u your he hes him his she shes her ' +
    'it its this that these those there here some something any anything what whats when where which who how why not up out down ' +
    'just also too then now since yesterday today every day daily once twice times one two three tablet tablets please ok okay lol hi hello hola mg mcg ml ' +
    'el la los las un una de del al y o que en es esta por con para se lo le les mi mis me te su sus yo si no hay como ' +
    'puedo puede quiero necesito tengo tiene debo ir ya muy cada dia vez veces dos tres tableta tabletas'
  ).split(' '),
);

/**
 * The words by which a text can be found, in plain letters: none in "No". A number alone is no illness: "type 2" has its other
 * word, and "for 2 days" has none.
 */
export function tellingWords(text: string): string[] {
  return inPlainLetters(text)
    .split(' ')
    .filter((word) => word && !SAYS_NOTHING.has(word) && !/^\d+$/.test(word));
}

/** Small, without accents and marks: "Can’t", "cant" and "CAN'T" are one word. */
export function inPlainLetters(text: string): string {
  return text
    .normalize('NFD')
    .replace(/[\p{M}’‘'`]/gu, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, ' ')
    .trim();
}
