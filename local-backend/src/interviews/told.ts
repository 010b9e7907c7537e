/*
 * Finds answers in what a member has already written, in English or Spanish, so that a question
 * need not be asked. The exported readers return data shaped like the answer to their question, or
 * undefined when the words leave it open. Fever and temperature share one search for degrees, and
 * the readers of dates and durations share one count of days. The patterns are in lower case and
 * without accents, so text goes through inPlainLetters before they see it.
 */
import { bodyMaps, LOCATION, type MappedSymptom } from '../catalogue/body-maps';
import { clock } from '../core/clock';
import { inPlainLetters } from '../safety/dangers';
import { bodyAreas } from '../services/content/body/body-areas';
import type { Asking } from './script';

/** Reads an answer out of what the member has written before the question. */
type Told = NonNullable<Asking['told']>;

const DAY = 24 * 60 * 60 * 1000;

/** By value, the most days for which it holds, the shortest first. */
export function toldSince(longest: Record<string, number>): Told {
  return (words) => {
    const days = daysSince(words);
    // Zero days is a real answer, hence the test for undefined. With { today: 0, days: 7 }, 0
    // gives today, 3 gives days, and 8 gives no value, so the question stays open.
    const value = days !== undefined && Object.keys(longest).find((value) => days <= (longest[value] ?? 0));
    return value ? { value } : undefined;
  };
}

export const toldDate: Told = (words) => {
  const days = daysSince(words);
  // The en-CA locale writes dates as YYYY-MM-DD.
  return days === undefined ? undefined : { value: new Date(clock.now() - days * DAY).toLocaleDateString('en-CA') };
};

export const toldFever: Told = (words) => {
  const value = hasFever(words);
  return value === undefined ? undefined : { value };
};

/** For a question that shows the symptom itself. */
export const toldHighTemperature: Told = (words) => {
  const high_temperature = hasFever(words);
  return high_temperature === undefined ? undefined : { high_temperature };
};

/** A word or two only name it. */
export const toldStory: Told = (words) => (words.trim().split(/\s+/).length > 3 ? { value: words } : undefined);

const { front } = bodyAreas;
const AREAS: Array<[code: string, words: RegExp]> = [
  [front.arms, /\b(arms?|forearms?|elbows?|brazos?|codos?)\b/],
  [front.hands, /\b(hands?|fingers?|wrists?|manos?|dedos?|munecas?)\b/],
  [front.legs, /\b(legs?|thighs?|knees?|shins?|piernas?|muslos?|rodillas?)\b/],
  [front.feet, /\b(foot|feet|toes?|ankles?|pies?|tobillos?)\b/],
  [front.head, /\b(face|cheeks?|forehead|cara|mejillas?|frente)\b/],
  [front.chest, /\b(chest|pecho)\b/],
  [front.belly, /\b(belly|stomach|tummy|barriga|vientre)\b/],
];
/** These may be on either side, or in more places than are named. */
const UNCLEAR = /\b(back|neck|everywhere|all over|body|spread\w*|espalda|cuello|todo|cuerpo|extend\w*)\b/;

/** For a map of the body: "a rash on my left arm". */
export function toldAreas(symptom: MappedSymptom): Told {
  return (words) => {
    const plain = inPlainLetters(words);
    // Only text after "on" or "en", up to the next punctuation mark, can name a place: "a rash on
    // my left arm" gives "on my left arm". UNCLEAR looks at the whole text instead.
    const places = plain.match(/\b(on|en) [^.,;!?]*/g)?.join(' ') ?? '';
    const named = AREAS.filter(([, area]) => area.test(places)).map(([code]) => code);
    if (!named.length || UNCLEAR.test(plain)) return undefined;
    const marks = bodyMaps[symptom].areas.map((code) => [code, named.includes(code) ? 1 : 0]);
    return { [symptom]: { [LOCATION]: Object.fromEntries(marks) } };
  };
}

const DEGREES = /((?:3[5-9]|4[0-2]|9[5-9]|10\d)(?:[.,]\d)?)/.source;
const TEMPERATURE = new RegExp(
  `\\b${DEGREES} ?(?:°|º|degrees|grados|[fc]\\b|(?:de )?(?:fever|fiebre|temperature|temperatura))|\\b(?:fever|temp|temperature|fiebre|temperatura|calentura)(?: (?:of|is|was|at|de|es|a|up to|hasta))*:? ${DEGREES}\\b`,
);

export const toldTemperature: Told = (words) => {
  const value = temperatureIn(inPlainLetters(words));
  return value ? { value } : undefined;
};

function temperatureIn(plain: string): string | undefined {
  const found = TEMPERATURE.exec(plain);
  return found?.[1] ?? found?.[2];
}

const NO_FEVER =
  /\b(no|not|without|never|any|(do|does|did|have|has|is)n'?t|sin|ni|nunca)( (have|had|has|get|got|running|an?|any|tengo|tiene|he|ha|hay|tenido))* (fever|fiebre|calentura)\b/;

function hasFever(words: string): boolean | undefined {
  const plain = inPlainLetters(words).replace(/\b(hay|yellow|scarlet|cabin) fever|\bfever blisters?\b/g, '');
  if (NO_FEVER.test(plain)) return false;
  // "It may be a fever", "he had a fever last week", "the fever is gone".
  if (
    /\b(maybe|might|may|think|if|(?<!(have|has|'ve) )had|gone|went|broke|puede|creo|si|tuv[eo]|ya no)\b.*\bf(ever|iebre)|\bf(ever|iebre)\b.*\b(gone|went|broke|paso|quito)\b/.test(
      plain,
    )
  )
    return undefined;
  const degrees = Number(temperatureIn(plain)?.replace(',', '.'));
  // Fahrenheit from 100.4, or Celsius from 38 to below 45: 102 and 39 are hot, 99 is not. Without
  // a number, degrees is NaN and both comparisons fail.
  const isHot = degrees >= 100.4 || (degrees >= 38 && degrees < 45);
  // A lower number without a word for fever gives undefined, not false.
  return isHot || /\b(fever(ish)?|fiebre|calentura)\b/.test(plain) || undefined;
}

const COUNTS: Record<string, number> = {
  ...{ a: 1, an: 1, one: 1, un: 1, una: 1, two: 2, dos: 2, three: 3, tres: 3, four: 4, cuatro: 4, five: 5, cinco: 5 },
  ...{ six: 6, seis: 6, seven: 7, siete: 7, eight: 8, ocho: 8, nine: 9, nueve: 9, ten: 10, diez: 10 },
  ...{ 'a couple of': 2, 'a few': 3, some: 3, unos: 3, unas: 3, several: 4, varios: 4, varias: 4 },
};
const UNITS: Record<string, number> = {
  ...{ hour: 0, day: 1, week: 7, month: 30, year: 365 },
  ...{ hora: 0, dia: 1, semana: 7, mes: 30, ano: 365 },
};
const SPAN = `(?:(\\d+|${Object.keys(COUNTS).join('|')}) )?(${Object.keys(UNITS).join('|')})(?:e?s)?\\b`;
const ABOUT = '(?:about |around |almost |over |more than |the |past |last |casi |mas de |como )*';
/**
 * SPAN is in here twice, which makes four groups: count and unit after a word such as "for", then
 * count and unit before "ago".
 */
const SPANS = new RegExp(`\\b(?:for|since|past|last|hace|llevo|lleva|llevamos) ${ABOUT}${SPAN}|\\b${SPAN} ago\\b`, 'g');

const WEEKDAYS = [
  ...['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'],
  ...['domingo', 'lunes', 'martes', 'miercoles', 'jueves', 'viernes', 'sabado'],
];
const BEGAN = '(?:since|started|began|desde|empezo|comenzo)(?: (?:on|last|el|la))*';
const ON_DAY = new RegExp(`\\b${BEGAN} (${WEEKDAYS.join('|')})\\b`);
const YESTERDAY = new RegExp(`\\b${BEGAN} (?:yesterday|night|ayer|anoche)\\b`);
const TODAY = new RegExp(`\\b${BEGAN} (?:today|this (?:morning|afternoon)|tonight|hoy|esta (?:manana|tarde))\\b`);

/** Nothing where the words tell of no time, or of several. */
function daysSince(words: string): number | undefined {
  const plain = inPlainLetters(words);
  const found = new Set<number>();
  for (const [, count, unit, countAgo, unitAgo] of plain.matchAll(SPANS)) {
    const [many, each] = [count ?? countAgo, UNITS[unit ?? unitAgo ?? ''] ?? 0];
    // "For weeks"
    found.add((many ? (COUNTS[many] ?? Number(many)) : 3) * each);
  }
  const weekday = ON_DAY.exec(plain)?.[1];
  // The Spanish names follow the English ones, hence % 7. On a Wednesday (3), lunes (8 % 7 = 1)
  // gives (3 - 1 + 7) % 7 = 2 days. On the same weekday the 0 becomes 7, a week ago.
  if (weekday) found.add((new Date(clock.now()).getDay() - (WEEKDAYS.indexOf(weekday) % 7) + 7) % 7 || 7);
  if (YESTERDAY.test(plain)) found.add(1);
  if (TODAY.test(plain)) found.add(0);
  // A time told twice is one entry in the set. "Asthma for 3 years, and a sore throat for 2 days"
  // leaves 1095 and 2, so the result is undefined.
  return found.size === 1 ? [...found][0] : undefined;
}
