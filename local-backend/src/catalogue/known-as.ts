import { inSpanish } from '../spanish/in-spanish';
import { drugs } from './drugs';
import { allergies, conditions, surgeries } from './medical-terms';
import * as inUse from './names-in-use';
import { inPlainLetters, tellingWords } from './search';

/** The catalogue's name of the one thing that a member has written down in either language. Nothing when the catalogue lacks it. */
export function knownAs(written: string): string | undefined {
  const [name, ...others] = namesIn(listed, written);
  return others.length ? undefined : name;
}

/** Of all that one entry about illnesses and medicines names. What nobody knows is undefined. */
export const illnessesIn = (written: string) => namesIn(ofIllnesses, written);

/** The same of an allergy. */
export const allergiesIn = (written: string) => namesIn(ofAllergies, written);

type Names = ReadonlyMap<string, string>;

function namesIn(names: Names, written: string): Array<string | undefined> {
  const words = namingWords(written);
  return words.length ? read(names, words) : [undefined];
}

/** The longest name first, so that "low blood pressure" isn't a high one. */
function read(names: Names, words: string[]): Array<string | undefined> {
  if (!words.length) return [];
  for (let length = Math.min(words.length, LONGEST); length > 0; length -= 1) {
    const name = find(names, words.slice(0, length).join(' '));
    if (name) return [name, ...read(names, words.slice(length))];
  }
  return [undefined, ...read(names, words.slice(1))];
}

const LONGEST = 4;

/** A slip may be in it, unless it could then mean two things. */
function find(names: Names, words: string): string | undefined {
  const exact = names.get(words);
  if (exact || words.length < 6 || /\d/.test(words)) return exact;
  const alike = new Set([...names].flatMap(([known, name]) => (isSlip(known, words) ? [name] : [])));
  return alike.size === 1 ? [...alike][0] : undefined;
}

/** One letter is another, missing or too many, or has changed places with the next. */
function isSlip(one: string, other: string): boolean {
  if (Math.abs(one.length - other.length) > 1) return false;
  let at = 0;
  while (at < one.length && one[at] === other[at]) at += 1;
  const isSame = (skipped: number, skippedToo: number) => one.slice(at + skipped) === other.slice(at + skippedToo);
  const isSwapped = one[at] === other[at + 1] && one[at + 1] === other[at];
  return isSame(1, 1) || isSame(1, 0) || isSame(0, 1) || (isSwapped && isSame(2, 2));
}

/** Without doses, articles and how bad it is. Many write a double letter once, or a plural. */
function namingWords(written: string): string[] {
  return tellingWords(inPlainLetters(written).replace(/\b(type|tipo) (?=\d)/g, '$1'))
    .filter((word) => !/^\d/.test(word) && !BESIDES.has(word))
    .map((word) => word.replace(/(.)\1/g, '$1').replace(/s$/, ''));
}

const BESIDES = new Set(
  (
    'allergy allergic alergia alergico alergica reaction rash hives swelling gives makes mild severe bad chronic history years since ' +
    'disease problem problems condition medicine medication tablet tablets pill pills capsule capsules inhaler spray drops oral ' +
    'daily day days once twice morning night stage last week weeks month months leve grave cronica cronico enfermedad problema problemas medicamento tableta tabletas ' +
    'pastilla pastillas capsula capsulas gotas dia dias vez veces diario noche desde hace anos mes meses semana semanas'
  ).split(' '),
);

const byName = (entries: Array<[name: string, alsoKnownAs: string]>): Names =>
  new Map(
    entries.flatMap(([name, alsoKnownAs]) =>
      [name, inSpanish(name), ...alsoKnownAs.split(', ')].map((one) => [namingWords(one).join(' '), name] as const),
    ),
  );

const terms = [...conditions, ...allergies, ...surgeries].map(({ name }): [string, string] => [name, name]);
const ofDrugs = drugs.map(({ name, alsoKnownAs }): [string, string] => [name, alsoKnownAs.replaceAll(' ', ', ')]);
const listed = byName([...terms, ...ofDrugs]);

const ofIllnesses: Names = new Map([...byName(Object.entries({ ...inUse.illnesses, ...inUse.medicines })), ...listed]);

const ofAllergies: Names = new Map([
  ...byName(Object.entries({ ...inUse.medicines, ...inUse.allergens })),
  ...byName([...allergies.map(({ name }): [string, string] => [name, name]), ...ofDrugs]),
]);
