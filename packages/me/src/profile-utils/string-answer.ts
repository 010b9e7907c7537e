import isEqual from 'fast-deep-equal';
import { dayjs } from '#/utils/src/dates/dayjs';
import { fieldsOf } from '#/utils/src/fields-of';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { ProfileQuestion } from '#/wire/src/profile';

const log = createLogger('me/src/profile-utils/string-answer');

type Extractor = (question: ProfileQuestion, value: unknown) => string | null;

const extractors: Record<string, Extractor | undefined> = {
  select: selectAnswerExtractor,
  number: (_, value) => (typeof value === 'number' && !Number.isNaN(value) ? String(value) : null),
  text: (_, value) => (typeof value === 'string' ? value : null),
  unit: unitAnswerExtractor,
  date: dateAnswerExtractor,
  year: dateAnswerExtractor,
};

/** The text of an answer; null where there is none, or where it doesn't fit its question. */
export function stringAnswer(question: ProfileQuestion, value: unknown): string | null {
  const extract = extractors[question.valueType ?? question.editType];
  if (!extract) return `can't parse value for question ${JSON.stringify(question)}`;
  try {
    return extract(question, value);
  } catch (error) {
    log.error('Was not able extract string from', error, { question: question.id });
    return null;
  }
}

/** The year of a date answer, which is a number or a record. */
export function yearOf(value: unknown): number | undefined {
  const year = typeof value === 'number' ? value : fieldsOf(value).year;
  return typeof year === 'number' && year > 0 ? year : undefined;
}

/** The day of a date answer that has one. */
export function dayOf(value: unknown): Date | undefined {
  const [year, month, day] = ['year', 'month', 'day'].map((part) => Number(fieldsOf(value)[part]));
  return year && month && day ? new Date(year, month - 1, day) : undefined;
}

function selectAnswerExtractor({ isSingleChoice, options = [] }: ProfileQuestion, value: unknown): string | null {
  if (isSingleChoice) return options.find((option) => isEqual(option.value, value))?.title ?? null;
  if (!Array.isArray(value)) return null;
  const chosen = options.filter((option) => value.some((one) => isEqual(one, option.value)));
  return chosen.map(({ title }) => title).join(', ');
}

function unitAnswerExtractor({ symbol, parentFactor, parentSymbol }: ProfileQuestion, value: unknown): string | null {
  const amount = fieldsOf(value).value;
  if (typeof amount !== 'number') return null;
  const parts = parentFactor
    ? [Math.floor(amount / parentFactor), parentSymbol, Number((amount % parentFactor).toFixed(2)), symbol]
    : [amount, symbol];
  return parts.filter((part) => part === 0 || part).join(' ');
}

function dateAnswerExtractor(_: ProfileQuestion, value: unknown): string | null {
  const day = dayOf(value);
  return day ? dayjs(day).format('ll') : (yearOf(value)?.toString() ?? null);
}
