import { type Inline, textOf } from './parse-markdown';
import { readWritten, type Writer } from './read-written';

const SITE = 'https://a.example/b_c';

function readLine(text: string, writer: Writer, labelLink?: () => string): Inline[] {
  const [block] = readWritten(text, writer, labelLink);
  return block?.kind === 'paragraph' ? block.children : [];
}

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
  const inlines = readLine(text, 'unknown');
  expect(textOf(inlines)).toBe(shown);
  expect(inlines.map(({ kind }) => kind).filter((kind) => kind !== 'text')).toEqual(marks);
});

test('a person’s stars stay, and a link keeps the label that came with it', () => {
  const inlines = readLine(
    `**Now** [the form](${SITE}), [a](b:1), [x](javascript:alert), ${SITE}`,
    'person',
    () => '…',
  );
  expect(textOf(inlines)).toBe('**Now** the form, [a](b:1), [x](javascript:alert), …');
  expect(inlines.flatMap((inline) => (inline.kind === 'link' ? inline.href : []))).toEqual([SITE, SITE]);
});

test('lines that begin with a hyphen are a list, unless a person has typed them', () => {
  const text = 'Get care for any of these:\n\n- Trouble breathing\n- A fever\n\nCall us.';
  expect(readWritten(text, 'unknown').map(({ kind }) => kind)).toEqual(['paragraph', 'list', 'paragraph']);
  expect(readWritten(text, 'person').map(({ kind }) => kind)).toEqual(['paragraph']);
});
