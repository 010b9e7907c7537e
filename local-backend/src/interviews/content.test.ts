import type { ServerMessage } from '#/wire/src/chat';
import { childTypeOf, entryId } from '../services/content/content-entry';
import { findRecord } from '../services/content/content-store';
import { seedRecords } from '../services/content/seed-records';
import { toScript } from './complaint';
import { complaints } from './complaints';
import type { Interview, Patient } from './script';

const adult: Patient = { id: 'ana', firstName: 'Ana', isChild: false, gender: 'female' };
const child: Patient = { id: 'leo', firstName: 'Leo', isChild: true, gender: 'male' };

type Shown = ServerMessage & { representation?: string };

/** The entries that the app looks up for a message; of those in one list, any one will do. */
function entriesFor({ type, subtype, representation, data = {}, context }: Shown): string[][] {
  const idOf = (kind: string, key: string) => entryId(context?.is_child ? childTypeOf(kind) : kind, key);
  const [code = '', held] = Object.entries(data)[0] ?? [];
  const listed = (records: unknown): Array<Record<string, unknown>> => (Array.isArray(records) ? records : []);
  if (type.endsWith('results')) return listed(data.value).map(({ id }) => [entryId('condition', String(id))]);
  if (type === 'profile') return [[entryId('profileFeature', code)]];
  if (type === 'primary_care_button')
    return [[entryId('appStrings', String(data.title))], [entryId('appPics', String(data.icon))]];
  if (type === 'symptom') {
    const symptom = String(data.symptom_id ?? code);
    const answers = listed(data.answers).map(({ payload }) => Object(payload).answer_id);
    return [
      [idOf('symptom', symptom)],
      ...answers.map((answer) => [idOf('symptomAnswerOverride', `${symptom}.${answer}`)]),
    ];
  }
  if (representation) return listed(data.options).map(({ value }) => [entryId('symptom', String(value))]);
  if (type !== 'attribute') return picturesIn(data);
  const [attribute = '', values = []] = Object.entries<string[]>(Object(held))[0] ?? [];
  const map = entryId(
    context?.is_child ? 'pedsChildCoordinates' : 'coordinates',
    `locationcontrol.coordinates.${attribute}_${code}.${context?.gender}`,
  );
  return [
    [idOf('symptom', code)],
    [idOf('attribute', attribute), idOf('symptomAttributeOverride', `${code}.${attribute}`)],
    ...values.map((value) => [idOf('attributeValue', value)]),
    ...(subtype?.endsWith('location') ? [[map]] : []),
  ];
}

function picturesIn(value: unknown): string[][] {
  return [...JSON.stringify(value).matchAll(/\/content\/pictures\/([\w-]+)\.svg/g)].map(([, name = '']) => [name]);
}

test.each(complaints.filter(({ conditions }) => Object.keys(conditions).length))(
  'the content holds all that the interview on $code sends',
  (complaint) => {
    const said = [adult, child].flatMap((patient) => {
      const interview: Interview = { facts: new Set(), patient, family: [adult, child] };
      return toScript(complaint).steps.flatMap((step) =>
        'question' in step ? step.question.ask(interview) : step.tell(interview),
      );
    });
    const needed = said.flatMap(entriesFor);
    expect(needed.length).toBeGreaterThan(0);
    expect(needed.filter((ids) => !ids.some(findRecord))).toEqual([]);
  },
);

test('every picture that an entry links to exists, and no two records share an id', () => {
  const linked = [...JSON.stringify(seedRecords).matchAll(/"linkType":"Asset","id":"([^"]+)"/g)].map(
    ([, id = '']) => id,
  );
  expect(linked.filter((id) => !findRecord(id))).toEqual([]);
  const ids = seedRecords.map(({ sys }) => sys.id);
  expect(ids.filter((id, index) => ids.indexOf(id) !== index)).toEqual([]);
});
