import type { ServerMessage } from '#/wire/src/chat';
import type { GivenAnswer } from '#/wire/src/messages/given-answer';
import { tersely } from '../../../../../local-backend/src/terse/tersely';
import { findOvertaken, type Outgoing } from './outgoing';

type Data = GivenAnswer['data'];

const question_info = { question_id: 'asked' };
const button = (answer_id: string, words: string): Data => ({
  payload: { symptom_id: 'leg_tingling', answer_id },
  display: {
    symptom: { name: 'Tingling' },
    answer_code: answer_id,
    answer_display_string: words,
    display_string: words,
  },
});
const NONE = { value: 'none', display: 'None' };
const photo = (name: string): Data => ({
  value_false: [NONE],
  display: false,
  signedUrl: `http://host/zelk-uploads/${name}?signature=0`,
});
const reading = (systolic: number): Data => {
  const effectiveDateTime = { date: '2024-05-01', time: '18:03:00.000Z' };
  return { done: true, measurements: [{ effectiveDateTime, bodyPosition: { id: 'sitting' }, systolic }] };
};

/** What was given, and what else somebody could have answered to the same question. */
const answers: Array<[string, Data, ...Data[]]> = [
  ['an option', { value: 'a', value_false: [NONE], display: 'A' }, { ...NONE, value_false: [] }],
  ['yes in a popup', { value: true }, { value: false }],
  ['no in a popup', { value: false }, { value: true }],
  ['several options', { value: ['a', 'b'], display: 'A,\nB' }, { value: ['a'] }, { value: ['a', 'c'] }, { value: [] }],
  ['none of several', { value: [], display: 'None' }, { value: ['a'], display: 'A' }],
  [
    'typed words',
    { value: 'two', display: 'two', text: 'two' },
    { value: '', text: '', display: 'Skip', skipped: true },
  ],
  ['nothing typed', { value: '', text: '', display: 'Skip', skipped: true }, { value: 'two', text: 'two' }],
  ['a photo', photo('a.jpg'), photo('b.jpg'), NONE],
  ['yes to a symptom', { fever: true }, { fever: false }],
  ['no to a symptom', { fever: false }, { fever: true }],
  ['a symptom’s button', button('1', 'Yes, in one leg'), button('both', 'Yes, in both legs'), button('neither', 'No')],
  ['a symptom’s icon', { symptom_id: 'mood', answer_id: '1' }, { symptom_id: 'mood', answer_id: '2' }],
  ['an attribute', { rash: { look: { dots: 1, ring: 0 } } }, { rash: { look: { dots: 1, ring: 1 } } }],
  ['a body map', { rash: { location: { 3103: null } } }, { rash: { location: { 3103: 1 } } }],
  ['a feature', { 2004: { smoker: '3012' } }, { 2004: { smoker: '3011' } }],
  ['a symptom that was found', { fever: true }, { cough: true }, {}],
  [
    'a medicine',
    { 7: true, display: 'A', code: '7', iconURL: 'x' },
    { 8: true, display: 'B', code: '8', iconURL: 'x' },
  ],
  [
    'a condition',
    { shortCode: '7', text: 'Asthma' },
    { shortCode: '8', text: 'Gout' },
    { shortCode: null, text: 'No' },
  ],
  ['no condition', { shortCode: null, text: 'No' }, { shortCode: '8', text: 'Gout' }, { text: 'My own' }],
  ['consents', { agreements: ['a', 'b'], display: 'Accepted' }, { agreements: ['a'], display: 'Accepted' }],
  ['readings', reading(120), reading(150)],
  ['entries', { changes: { allergies: { added: 1 } } }, { changes: { allergies: { added: 0 } } }],
  ['a form on the web', { result: 'fits', funnel_data: { id: '' } }, { result: 'rejected' }],
];

const isOvertakenBy = (data: Data, stored: unknown) => {
  const answer = { type: 'answer', data, question_info };
  return findOvertaken([{ answer } as Outgoing], [stored as ServerMessage]).length > 0;
};

test.each(answers)(
  '%s is known again, however the service has kept it, and no other answer for it',
  (_, data, ...others) => {
    const keep = (kept: Data) => ({ _id: 'stored', type: 'answer', data: kept, question_info });
    const inOtherWords = { ...Object(data), ...('value' in Object(data) && { display: 'En otras palabras' }) };
    for (const stored of [keep(data), keep(inOtherWords), tersely(keep(data))])
      expect(isOvertakenBy(data, stored)).toBe(false);
    for (const other of others) {
      for (const stored of [keep(other), tersely(keep(other))]) expect(isOvertakenBy(data, stored)).toBe(true);
    }
  },
);
