import { findByText, search, stripQuery } from './search';
import { toMarkdown } from './to-markdown';
import { toPlainText } from './to-plain-text';

test('a query loses punctuation and Hebrew points, and keeps blanks, digits and brackets', () => {
  expect(stripQuery('don’t [stop]_2-day שָׁלוֹם')).toBe('dont [stop]_2day שלום');
});

test('names are found without regard to case and punctuation', () => {
  const items = [{ name: 'Crohn’s disease' }, { name: 'Cough' }];
  expect(search(' CROHNS', items)).toEqual([items[0]]);
  expect(search(' - ', items, items)).toBe(items);
});

const DRUGS = ['Metformin 500 mg', 'Lisinopril', 'Losartan', 'Ibuprofen'];
const REASONS = ['Sore throat', 'Sore foot', 'Back pain', 'Headache', 'Neumonía'];

test.each([
  ['O', DRUGS, ['Metformin 500 mg', 'Lisinopril', 'Losartan', 'Ibuprofen']],
  ['lisinopril 10 mg', DRUGS, ['Lisinopril']],
  ['lisinoprl', DRUGS, ['Lisinopril']],
  ['ozempic 500 mg', DRUGS, []],
  ['ache', REASONS, ['Headache']],
  ['pain in my back', REASONS, ['Back pain']],
  ['throat sore', REASONS, ['Sore throat']],
  ['my throat hurts a lot', REASONS, ['Sore throat']],
  ['neumonia', REASONS, ['Neumonía']],
  ['toothbrush', REASONS, []],
  ['', REASONS, REASONS],
])('"%s" finds what is meant', (typed, texts, found) => {
  expect(findByText(texts, typed, (text) => text)).toEqual(found);
});

test.each([
  ['Take **one** tablet\\\nwith _water_', 'Take one tablet\nwith water'],
  ['# Plan\n\n1. Rest\n2. Call [your doctor](tel:1)', 'Plan\nRest\nCall your doctor'],
  ['snake_case and 2 * 3 * 4', 'snake_case and 2 * 3 * 4'],
  [undefined, ''],
])('%p reads %p', (markdown, plain) => {
  expect(toPlainText(markdown)).toBe(plain);
});

test.each(['ana__b__c@example.com', '**2** [a](b) `c` <d> \\ &lt;', '# 3'])(
  '%j reads the same within Markdown',
  (typed) => {
    expect(toPlainText(toMarkdown(typed))).toBe(typed);
  },
);
