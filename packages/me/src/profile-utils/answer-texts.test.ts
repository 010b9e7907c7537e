/*
 * Checks how answers turn into display text: stringAnswer for a single question, and summaryLines
 * for all the questions of an entry.
 */
import type { FamilyInstance, ProfileQuestion } from '#/wire/src/profile';
import { stringAnswer } from './string-answer';
import { summaryLines } from './summary-lines';

const question = (fields: Partial<ProfileQuestion>): ProfileQuestion => ({
  type: 'question',
  id: 'q',
  title: '',
  valueType: 'text',
  editType: 'text',
  answer_request: { cdm_params: {} },
  ...fields,
});

const options = [
  { title: 'A', value: { '@id': 'a' } },
  { title: 'B', value: 'b' },
];
/**
 * Twelve inches make a foot: 72 is 6 ft 0 in, and 70.3 leaves 10.3 after 5 × 12 = 60.
 */
const feet = { valueType: 'unit', symbol: 'in', parentFactor: 12, parentSymbol: 'ft' } as const;

// A null stands for an answer that doesn't fit its question, such as an unknown option, a lone
// value where a list is expected or a date without a year.
test.each<[Partial<ProfileQuestion>, unknown, string | null]>([
  [{ valueType: 'select', isSingleChoice: true, options }, { '@id': 'a' }, 'A'],
  [{ valueType: 'select', isSingleChoice: true, options }, 'c', null],
  [{ valueType: 'select', options }, ['b', { '@id': 'a' }], 'A, B'],
  [{ valueType: 'select', options }, 'b', null],
  [{ valueType: 'number' }, 0, '0'],
  [{ valueType: 'number' }, Number.NaN, null],
  [feet, { value: 72 }, '6 ft 0 in'],
  [feet, { value: 70.3 }, '5 ft 10.3 in'],
  [{ valueType: 'unit', symbol: 'kg' }, { value: '70' }, null],
  [{ valueType: 'date' }, 1990, '1990'],
  [{ valueType: 'date' }, { year: 1990, month: 3 }, '1990'],
  [{ valueType: 'date' }, { year: 1990, month: 3, day: 4 }, 'Mar 4, 1990'],
  [{ valueType: 'date' }, { month: 3, day: 4 }, null],
])('%j reads %j as %j', (fields, value, text) => expect(stringAnswer(question(fields), value)).toBe(text));

test.each([
  [2015, 2020, ['2015 - 2020', 'Mild']],
  [undefined, 2020, ['2020', 'Mild']],
  [undefined, undefined, ['Mild']],
])('an entry from %s to %s is summed up as %p', (start, end, lines) => {
  // The dates stand last among the items below, yet the expected lines put them first.
  const dates = [
    question({ valueType: 'date', editType: 'date', value: start }),
    question({ valueType: 'date', editType: 'year', value: end }),
  ];
  const instance: FamilyInstance = {
    type: 'family_instance',
    title: '',
    items: [question({ value: 'Mild' }), ...dates],
    remove_from_family: { pathname: '', method: '', search_params: { question: '' }, cdm_params: {} },
  };
  expect(summaryLines(instance, ({ value }) => value)).toEqual(lines);
});
