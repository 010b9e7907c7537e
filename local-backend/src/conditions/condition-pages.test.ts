/*
 * Checks the condition pages as a whole: the sets of all conditions are built once without a chat
 * and searched for broken links, shares and pictures. Further tests build pages with a chat, to
 * see what its results change, and with codes that have no profile.
 */
import type { PTTPage } from '#/wire/src/ptt';
import { resetAll } from '../core/seeded';
import { newChat } from '../dialogue/create-chat';
import { conditionNames } from '../interviews/conditions';
import { accountById } from '../people/accounts';
import { pictures } from '../services/content/pictures';
import { signs } from './catalogue/signs';
import { createConditionPages } from './condition-pages';

const ORIGIN = 'http://localhost';
const sets = Object.keys(conditionNames).map((code) => createConditionPages(code, ORIGIN).results);

/**
 * The type guard narrows the pages, so that the tests can read the fields of one kind without
 * casts.
 */
const ofKind = <Kind extends PTTPage['type']>(pages: PTTPage[], kind: Kind) =>
  pages.filter((page): page is Extract<PTTPage, { type: Kind }> => page.type === kind);

beforeEach(resetAll);

test('each line of a menu leads to the page that it names, or nowhere when there is none', () => {
  for (const pages of sets) {
    for (const { id, text } of ofKind(pages, 'menu')[0]?.components?.[0]?.content ?? []) {
      // Works because each title begins with the type of its page: "symptoms" starts with
      // "symptom". A line without a page finds -1, which matches its missing id.
      const named = pages.findIndex(({ type }) => text?.value.startsWith(type));
      expect(id ?? -1).toBe(named);
    }
  }
});

test('the shares of every pie come to a hundred, and every symptom has its picture', () => {
  for (const { medications = [] } of ofKind(sets.flat(), 'treatment')) {
    // A sum of 0 is a page that lists no medication.
    expect([0, 100]).toContain(medications.reduce((sum, { percentages = 0 }) => sum + percentages, 0));
  }
  expect(Object.values(signs).filter(([, picture]) => !pictures[picture])).toEqual([]);
});

test.each(['results', 'intake_results'])(
  'after %s the pages tell what the member reported, and an alpha condition has one page',
  (type) => {
    const chat = newChat(accountById('ana')!, { type: 'anamnestic', subject: 'cough' });
    const value = [
      { id: 'flu', plm: 1200 },
      { id: 'pneumonia', is_alpha: true },
    ];
    chat.messages.push({ type, data: { value } });
    const flu = createConditionPages('flu', ORIGIN, chat);
    const [symptoms] = ofKind(flu.results, 'symptom');
    // The count is grouped in thousands, so 1200 reads 1,200.
    expect(flu.headerSubTitle).toBe('Based on 1,200 similar cases');
    expect(symptoms?.mySymptoms?.map(({ code }) => code)).toEqual(['cough']);
    expect(symptoms?.potentialSymptoms?.map(({ code }) => code)).not.toContain('cough');
    expect(createConditionPages('pneumonia', ORIGIN, chat).results.map(({ type }) => type)).toEqual(['ac_ptv']);
  },
);

// The second code is a property that every plain object inherits, so a lookup that doesn't ask for
// own keys would let it through.
test.each(['no_such_thing', 'constructor'])('%s has no pages', (code) => {
  expect(() => createConditionPages(code, ORIGIN)).toThrow();
});
