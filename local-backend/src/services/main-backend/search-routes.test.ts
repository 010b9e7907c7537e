/*
 * Checks the search for reasons for care from three sides: the catalogue, the matching of typed
 * words, and what a new chat makes of the last search. The first tests call the functions
 * directly, while the later ones send requests, because the typed words are remembered per account
 * by the search services and picked up by createChat. The order of search and createChat is
 * therefore part of what is tested. Both ways of opening a chat are covered, by a subject and by
 * selected intents.
 */
import type { NewCase } from '#/wire/src/chat';
import type { IntentResult } from '#/wire/src/search';
import { findReasons } from '../../catalogue/find-reasons';
import { IN_EMERGENCY, reasonsForCare } from '../../catalogue/reasons-for-care';
import { send } from '../../core/test-client';
import { createChat } from '../../dialogue/create-chat';
import { complaints } from '../../interviews/complaints';
import { general } from '../../interviews/complaints/general';
import { openQuestion } from '../../interviews/interviewer';
import { sittingOf } from '../../interviews/sitting';
import { accountById } from '../../people/accounts';
import { issuePair } from '../../people/tokens';
import { inLanguage } from '../../spanish/translator';

test('every complaint with questions of its own can be found', () => {
  const findable = reasonsForCare.filter(({ isUnlisted }) => !isUnlisted).map(({ code }) => code);
  // The general complaint is the one exception: it has an interview but no listed reason. A new
  // complaint without a listed reason would show up here next to it.
  expect(complaints.map(({ code }) => code).filter((code) => !findable.includes(code))).toEqual([general.code]);
  // A set drops duplicates, so equal sizes mean that no two reasons share an id. Chats and the app
  // pick reasons by that id.
  expect(new Set(reasonsForCare.map(({ id }) => id)).size).toBe(reasonsForCare.length);
});

test.each(reasonsForCare.filter(({ type }) => type === 'intent'))(
  'who comes for "$name" is not asked about an illness',
  (reason) => {
    // The same reason is chosen in two ways, by id in selected_intents and by code as the subject.
    // Both have to end in the script that bears the reason's own code.
    const selected_intents = [{ id: reason.id, label: reason.name, type: reason.type }];
    const inPartnersEdition = createChat(accountById('ana')!, { type: 'intake', selected_intents });
    const inMainEdition = createChat(accountById('ana')!, { type: 'anamnestic', subject: reason.code });
    for (const { interview } of [inPartnersEdition, inMainEdition]) expect(interview?.script).toBe(reason.code);
  },
);

// Just the first result counts here, so other reasons may follow it.
test.each([
  ['My throat hurts', 'sore_throat'],
  ['feeling low for weeks', 'mental_health'],
  ['psychologist', 'mental_health'],
  ['ánimo por los suelos', 'mental_health'],
  ['psicólogo', 'mental_health'],
  ['me duele la espalda', 'back_pain'],
  ['my baby has diarrhea since yesterday', 'stomach_pain'],
  ['mi bebé tiene diarrea desde ayer', 'stomach_pain'],
  ['I can’t sleep at all lately', 'fatigue'],
  ['my inhaler is empty', 'prescription_refill'],
  ['I’d like to see a dermatologist', 'referral'],
  ['Can I take ibuprofen with my blood pressure pill?', 'medication_question'],
  ['Is it okay to take Tylenol and Advil?', 'medication_question'],
  ['How do I get a refill of lisinopril?', 'prescription_refill'],
])('who searches for "%s" finds %s first', (typed, code) => {
  // Picks the list's language by a few signs in the typed text. "psicólogo" has an ó and is
  // searched in Spanish; "mi bebé tiene diarrea desde ayer" has none of the signs, so it has to be
  // found in the English list.
  const language = /[óá]|duele/.test(typed) ? 'es-US' : 'en-US';
  expect(findReasons(inLanguage(reasonsForCare, language), typed)[0]?.code).toBe(code);
});

// Here the whole result is compared, so a surplus match fails as well. A number or a vague word
// must not match by itself: "cough for 2 days" finds the cough alone, and "2" finds nothing.
test.each([
  ['pharmacy', ['Another pharmacy']],
  ['cambiar de farmacia', ['Another pharmacy']],
  ['My prescription should go to another pharmacy', ['Another pharmacy']],
  ['renew', ['Prescription refill']],
  ['resurtir', ['Prescription refill']],
  ['lisin', ['Prescription refill: Lisinopril']],
  ['I need a refill of my omeprazole', ['Prescription refill: Omeprazole']],
  ['a tick, and a red ring', ['Rash']],
  ['knee pain', []],
  ['cough for 2 days', ['Cough']],
  ['2', []],
  ['pain in my right side', []],
  ['side effects', ['Medication question']],
  ['I have a tooth infection', ['Toothache']],
])('"%s" finds %j', (typed, names) => {
  // The list goes in as it stands, in English and with its unlisted reasons, unlike in the search
  // route.
  expect(findReasons(reasonsForCare, typed).map(({ name }) => name)).toEqual(names);
});

test('a search for a danger leads with the question whether there is one, and each ends in another concern', async () => {
  const token = (await issuePair('ana', 'drelm_app', 'main')).access_token;
  // Goes through the route instead of findReasons, because the urgent question and the closing
  // "other_issue" are added there.
  const found = async (typed: string) => {
    const { reply } = await send(`GET /main/api/v2/search/intents?q=${encodeURIComponent(typed)}&limit=10`, { token });
    return reply.map(({ code }: IntentResult) => code);
  };
  expect(await found('I can’t breathe')).toEqual([IN_EMERGENCY, 'other_issue']);
  expect(await found('my throat hurts')).toEqual(['sore_throat', 'other_issue']);
  // The limit of 10 cuts the matches, and the other concern comes after the cut: 10 + 1 = 11.
  expect(await found('s')).toHaveLength(11);
});

/**
 * The same choice as each edition sends it: here a message that the app has already written, below
 * an intent picked by its id.
 */
const inMainEdition: NewCase = {
  type: 'anamnestic',
  subject: 'other_issue',
  messages: [{ type: 'symptom', data: { other_issue: true }, userInitiated: true, userSelection: 'Another concern' }],
};
const atPartners: NewCase = {
  type: 'intake',
  subject: 'intake',
  selected_intents: [{ id: 261, label: 'Another concern', type: 'intent' }],
  flags: { enable_algolia_intent_search: true },
};
const HOSTED = 'POST /clinical-search/api/v2/algolia/intents-new_en-us/query';

// Each row pairs a new case with the search its edition uses. The GET has the words in its address
// and no body; the POST carries them URL-encoded within params.
test.each([
  [inMainEdition, 'GET /main/api/v2/search/intents?q=My%20knee%20is%20sore', undefined],
  [atPartners, HOSTED, { params: 'query=My%20knee%20is%20sore&hitsPerPage=10' }],
])('"Another concern" takes along what was typed: %j', async (newCase, search, body) => {
  const token = (await issuePair('ana', 'drelm_app', 'main')).access_token;
  // Has to come before createChat, which takes the words from the account's last search.
  await send(search, { token, body });
  // Partners' editions fetch it by itself, after the first search.
  await send(HOSTED, { token, body: { filters: 'type:other' } });
  // The request before this one had a filter and no words. That the title below still holds the
  // typed text shows that such a request doesn't wipe it.
  const chat = createChat(accountById('ana')!, { ...newCase, member_id: 'leo' });
  expect([openQuestion(sittingOf(chat)!)?.step.id, chat.title]).toEqual(['reason', 'My knee is sore']);
  // The app shows its own message with the name that stands there.
  const shown = chat.messages.flatMap(({ contentful }) => Object(contentful).name ?? []);
  // Messages without content fall out of the list: Object(undefined) has no name, and flatMap
  // drops the empty array. What remains is the app's own message, renamed, or nothing where the
  // case came without messages.
  expect(shown).toEqual(newCase.messages ? ['My knee is sore'] : []);
});

test('whoever looks through the whole list after a search takes nothing along', async () => {
  const token = (await issuePair('ana', 'drelm_app', 'main')).access_token;
  // One after the other, since the order matters: the second request asks for the list without a
  // query, and that has to clear the words of the first.
  for (const params of ['query=My%20knee%20is%20sore', 'hitsPerPage=500'])
    await send(HOSTED, { token, body: { params } });
  expect(createChat(accountById('ana')!, { ...atPartners, member_id: 'leo' }).title).not.toContain('knee');
});
