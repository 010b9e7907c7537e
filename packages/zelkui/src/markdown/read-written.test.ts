import { textOf } from './parse-markdown';
import { readWritten } from './read-written';

const SITE = 'https://a.example/b_c';

test.each([
  [
    '**See a clinician today.** It is __not__ urgent.',
    'See a clinician today. It is not urgent.',
    ['strong', 'strong'],
  ],
  ['(**Rest**), **drink**: **sleep**', '(Rest), drink: sleep', ['strong', 'strong', 'strong']],
  [`**See a.com** and [the *page*](${SITE})`, 'See a.com and the *page*', ['strong', 'link']],
  ['**10 mg** and 2**3**4, a**b**c, ** x **, ****', '**10 mg** and 2**3**4, a**b**c, ** x **, ****', []],
  ['**one\ntwo** *three*', '**one\ntwo** *three*', []],
])('where nobody is known to have written it, %j reads %j', (text, shown, marks) => {
  const inlines = readWritten(text, 'unknown');
  expect(textOf(inlines)).toBe(shown);
  expect(inlines.map(({ kind }) => kind).filter((kind) => kind !== 'text')).toEqual(marks);
});

test('a person’s stars stay, and a link keeps the label that came with it', () => {
  const inlines = readWritten(
    `**Now** [the form](${SITE}), [a](b:1), [x](javascript:alert), ${SITE}`,
    'person',
    () => '…',
  );
  expect(textOf(inlines)).toBe('**Now** the form, [a](b:1), [x](javascript:alert), …');
  expect(inlines.flatMap((inline) => (inline.kind === 'link' ? inline.href : []))).toEqual([SITE, SITE]);
});
