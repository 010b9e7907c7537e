/*
 * Proves that a member who reads Spanish meets no English left over. The first tests play through
 * interviews, visits, questionnaires, routes and pages, and pass what comes out to `hear`, which
 * puts parts without a translation into the shared set `missing`. Each of them ends by expecting
 * that set to be empty, so a failure prints the very sentences that still need Spanish. Two tests
 * then check the word lists themselves, and the last group checks who gets Spanish and that
 * searches understand it. State is reset before each test, because the chats, runs and `missing`
 * are shared.
 */
import { SERVER_ID } from '#/wire/src/chat';
import { US_STATES } from '#/wire/src/states';
import { writeCarePlan } from '../care-plan/write-care-plan';
import { cares } from '../catalogue/cares';
import { drugs } from '../catalogue/drugs';
import { medications as prescribed } from '../catalogue/medical-terms';
import { reasonsForCare } from '../catalogue/reasons-for-care';
import { addMessage, type Chat, chats } from '../chats/chat';
import { sayLive } from '../chats/publish';
import type { Phase } from '../chats/visit';
import { topics as buttons } from '../clinician/answers/topics';
import { endVisit, join } from '../clinician/doctor-service';
import { footerOf } from '../clinician/footers';
import * as lines from '../clinician/lines';
import { sendables } from '../clinician/sendables';
import { takeCase, visitOf } from '../clinician/visit';
import { medications } from '../conditions/catalogue/medications';
import { profiles } from '../conditions/profiles';
import { clock } from '../core/clock';
import '../services';
import { resetAll } from '../core/seeded';
import { send } from '../core/test-client';
import { toServerCase, toStartRecord } from '../dialogue/chat-records';
import { newChat } from '../dialogue/create-chat';
import { complaints } from '../interviews/complaints';
import { continueInterview, openQuestion, recall, type Sitting } from '../interviews/interviewer';
import { offersFor } from '../interviews/results/results-offers';
import type { Patient, Script } from '../interviews/script';
import { scripts } from '../interviews/scripts';
import { answerOnTopic, offerTopics, openKnowledgeChat } from '../knowledge/knowledge-agent';
import { topics } from '../knowledge/topics';
import { readCoupon, vouchers } from '../payments/codes';
import { accountById } from '../people/accounts';
import { beginnings } from '../people/beginnings';
import { issuePair } from '../people/tokens';
import { createEntry } from '../profile/create-entry';
import { families } from '../profile/families';
import { moodResultsOf } from '../questionnaires/mood-results';
import { questionnaires } from '../questionnaires/questionnaires';
import { runs } from '../questionnaires/run';
import { followLiveMessages } from '../services/live/live-messages';
import { reject } from '../treatments/clinician-review';
import { treatmentOptions } from '../treatments/treatment-options';
import { createPlan } from '../treatments/treatment-plans';
import { pageInSpanish } from './answer-in-spanish';
import { areas, inSpanish } from './in-spanish';
import { mapTexts } from './map-texts';

/**
 * Shared by all tests and emptied in `beforeEach`; without that, one untranslated sentence would
 * fail every later test too.
 */
const missing = new Set<string>();
/**
 * Walks through a value of any shape and looks up each text in it. The callback of `inSpanish`
 * gets the parts that have no translation, and those that read as words are kept. The mapped value
 * is returned, which only the test of the pages uses.
 */
const hear = (said: unknown) =>
  mapTexts(said, (text) =>
    inSpanish(text, (part) => {
      if (isWords(part)) missing.add(part);
    }),
  );

/** A medication is called what stands on its label, a place what stands on its door. */
const names = new Set([
  ...US_STATES.map(({ display }) => display),
  ...Object.values(medications).flatMap(({ medsFields: { name, brand_names } }) => [name, ...(brand_names ?? [])]),
  ...[...drugs, ...prescribed].map(({ name }) => name),
  ...Object.values(treatmentOptions).flatMap((options) => options.medications.map((one) => one.medication_data.name)),
  ...['Ana', 'Diego', 'Leo', 'Maya', 'Nina Patel', 'Quest', 'Boston', 'Zelk'],
]);
/**
 * Matches at the end of a text only, with or without the city: both “Riverside Pharmacy” and
 * “Riverside Pharmacy, Boston” count as places. A sentence that merely mentions a pharmacy earlier
 * on must still be translated.
 */
const PLACE = /(Pharmacy|Clinic|School of Medicine|Hospital|Lab|Plan|Specialty Care|Imaging|Blvd|Ave)(, Boston)?$/;
/**
 * Takes the comma and space before the number along with it, so that “Sertraline, 50 mg” leaves
 * “Sertraline”, a form that can be compared with `names`.
 */
const DOSE = /,? ?\d[\d.]* (mg|mcg)\b/g;

/** Neither a code nor a name. */
function isWords(text: string): boolean {
  // The dose goes first, since `names` holds medicines by name. A sentence with a dose in it keeps
  // its other words: “Take 50 mg daily” becomes “Take daily” and still counts.
  const rest = text.replace(DOSE, '');
  // Words are either one capitalized word, such as “Terms”, or a text with two lower-case letters
  // next to a space, such as “a month”. Codes like “care_team” or “erectile-dysfunction” have no
  // space and no capital, so they pass unnoticed. A new name on a label or a door belongs in
  // `names` or `PLACE`, or it is reported as missing.
  return /^[A-Z][a-z’-]+$|[a-z]{2,} | [a-z]{2,}/.test(rest) && !names.has(rest) && !PLACE.test(rest);
}

/**
 * These five differ in what can change a sentence: adult or child, male or female, and age. The
 * girl is 15 years old, given as 180 months, and the baby two months.
 */
const adult: Patient = { id: 'diego-member', firstName: 'Diego', isChild: false, gender: 'male' };
const child: Patient = { id: 'leo', firstName: 'Leo', isChild: true, gender: 'male' };
const woman: Patient = { ...adult, gender: 'female' };
const girl: Patient = { ...child, gender: 'female', months: 15 * 12 };
const baby: Patient = { ...child, months: 2 };
const patients = [adult, child, woman, girl, baby];

beforeEach(() => {
  resetAll();
  clock.stop();
  missing.clear();
});

/**
 * Plays one interview to its end: the interviewer speaks, the open question is answered with one
 * of its own samples, and so on. It stops when no question is open or the question has no samples.
 */
function walk(script: Script, patient: Patient, given: string[], random: (below: number) => number): void {
  const sitting: Sitting = { script, messages: [], given, patient, family: [adult, child] };
  for (;;) {
    const { said } = continueInterview(sitting);
    hear(said);
    // The length is read before the push, so each id is the message's place in the list: after
    // three messages, two new ones get “3” and “4”. The answer below refers to its question by
    // this id.
    sitting.messages.push(...said.map((message, index) => ({ ...message, _id: `${sitting.messages.length + index}` })));
    const open = openQuestion(sitting);
    const samples = open?.step.question.samples(recall(sitting)) ?? [];
    // Half of the time the first sample is taken, otherwise any of them. With no samples, either
    // index finds undefined, which ends the walk on the next line.
    const sample = samples[random(2) ? 0 : random(samples.length)];
    if (!open || !sample) return;
    const question_info = { question_id: open.message._id ?? '' };
    sitting.messages.push({ ...sample, sender_id: 'diego', question_info });
  }
}

/**
 * Facts that are known before the first question. They lead the scripts down different branches,
 * so a script that reacts to a new fact needs it listed here to be heard in full.
 */
const GIVEN = [
  [],
  ['lacks_login', 'lacks_name', 'lacks_gender', 'lacks_dob', 'is_refill'],
  ['prepares_visit', 'case:1', 'seeking_referral', 'is_booked'],
  ['partners_member'],
];

test.each([...scripts])('the interview %s', (_, script) => {
  // A fixed seed makes every run take the same path, so a failure can be repeated. The first call
  // yields 48271, which is odd, so `random(2)` gives 1. The seed carries on from round to round,
  // which is why the rounds differ.
  let seed = 1;
  const random = (below: number) => {
    // The product stays below about 1.04e14, well within the integers that a number holds exactly.
    // The modulus is prime and the seed starts at 1, so it never becomes 0 and gets stuck there.
    seed = (seed * 48271) % 2147483647;
    return seed % below;
  };
  // Five patients and four sets of facts share no factor, so 20 rounds go through every pairing,
  // and 200 rounds meet each one ten times with different answers.
  for (let round = 0; round < 200; round += 1) {
    walk(script, patients[round % patients.length] ?? adult, GIVEN[round % GIVEN.length] ?? [], random);
  }
  expect([...missing]).toEqual([]);
});

test('the offers after results, and the knowledge chat', () => {
  for (const complaint of complaints) {
    for (const facts of [[], ['lacks_login']]) {
      for (const referral of [undefined, cares.unclear.says[1]]) {
        hear(offersFor(complaint, new Set(facts), { visitPrice: 'About $25', referral }));
      }
    }
  }
  // The name “none” is added to the listed topics so that the answer to it is heard as well.
  hear([openKnowledgeChat(), offerTopics(''), [...topics, { name: 'none' }].map(({ name }) => answerOnTopic(name))]);
  expect([...missing]).toEqual([]);
});

/**
 * The type rejects a misspelled phase but doesn't notice one left out. A new phase has to be added
 * here by hand, or its footer goes unheard.
 */
const PHASES: Phase[] = [
  'triage',
  'booked',
  'payment',
  'waiting_room',
  'leaving_message',
  'message_left',
  'with_clinician',
  'rating',
  'closed',
  'care_team',
];

/** What a member may answer to one of the clinician's forms. */
const ANSWERS = [
  { value: 'later' },
  { value: 'done', changes: { allergies: { added: 1 } } },
  { value: 'registered' },
  { value: { StoreName: 'Riverside Pharmacy' } },
  { value: true, persona_result: true },
  ...[
    [],
    [[200, 130]],
    [[135, 85]],
    [[85, 55]],
    [
      [118, 75],
      [120, 70],
    ],
  ].map((readings) => ({
    measurements: readings.map(([systolic, diastolic]) => ({ systolic, diastolic })),
  })),
  { measurements: [{ pulse: 60 }] },
];

test('the reasons for care, and the buttons below what the clinician says', () => {
  hear([reasonsForCare.map(({ name }) => name), Object.values(buttons).map(({ question }) => question)]);
  expect([...missing]).toEqual([]);
});

test('the clinician, in every phase of a visit', async () => {
  const chat = visit();
  chats.current.push(chat);
  join(chat);
  // Read twice, once with the clinician in the chat and once after the visit has ended, because
  // the chat holds different messages then.
  await hearReply(`GET /main/api/v2/chats/${chat.id}`);
  endVisit(chat);
  await hearReply(`GET /main/api/v2/chats/${chat.id}`);
  const { script, ...others } = lines;
  hear(Object.values(others));
  for (const phase of PHASES) {
    for (const hasOverlay of [false, true]) {
      // Writes straight into the visit's state instead of leading the chat through it. Ten phases,
      // each with and without an overlay, give 20 footers.
      Object.assign(visitOf(chat), { phase, hasOverlay, opensCheckout: true });
      hear(footerOf(chat));
    }
  }
  expect([...missing]).toEqual([]);
});

test.each(sendables)('what the clinician sends as $name', (sendable) => {
  for (const patient of ['ana-member', 'leo']) {
    for (const data of ANSWERS) {
      // A new chat for each answer, so that no reply depends on an earlier one. Two patients and
      // eleven answers make 22 chats for each sendable.
      const chat = visit('ana', patient);
      const said = sendable.say(chat).map((message) => addMessage(chat, message));
      // The answer refers to the last message said, which is the one that carries the form. If
      // nothing was said, the id is empty.
      const question_info = { question_id: said.at(-1)?._id ?? '' };
      const replies = sendable.hear?.(chat, { type: 'answer', data, question_info }) ?? [];
      hear([said, replies]);
    }
  }
  expect([...missing]).toEqual([]);
});

test.each(Object.keys(profiles))('the pages and the care plan for %s', async (condition) => {
  const chat = visit();
  chats.current.push(chat);
  // The diagnosis has to be in the chat before the care plan is written, as `writeCarePlan` is
  // given nothing but the chat.
  chat.messages.push({ type: 'doctor_diagnosis', data: { value: [{ id: condition }] } });
  writeCarePlan(chat);
  const [plan] = await hearReply(`GET /care-plan/v1/care-plans?medical_case=${chat.caseId}`);
  const items: Array<{ id: string }> = plan.data.flatMap(({ data }: { data: unknown }) => data);
  for (const { id } of items.filter(({ id }) => /task|lab/.test(id))) {
    // `hearReply` throws on a status of 400 or more. Here that is allowed, so an item without
    // details of its own doesn't end the test.
    await hearReply(`GET /care-plan/v1/care-plans/${plan.id}/info/${id}`).catch(() => {});
  }
  await hearReply('GET /patient/patient/v2/care-plans');
  await hearReply(`GET /main/api/v2/ptt/${condition}`);
  // Added only now, so that the condition's page is heard first by itself and then as part of a
  // chat with results.
  chat.messages.push({ type: 'results', data: { value: [{ id: condition, prob: 1, plm: 1200 }] } });
  await hearReply(`GET /main/api/v2/chats/${chat.id}/ptt/${condition}`);
  expect([...missing]).toEqual([]);
});

test('the questionnaires and the scores', () => {
  hear(questionnaires.map(({ steps }) => steps));
  for (const answer of ['never', 'some', 'most', 'daily']) {
    for (const { answers } of runs.current) {
      // Overwrites the stored answers in place, so each pass scores runs in which every question
      // has the same answer, from “never” up to “daily”.
      for (const step of Object.keys(answers)) answers[step] = answer;
    }
    hear(moodResultsOf({ ownerId: 'ana', memberId: 'ana-member' }));
  }
  expect([...missing]).toEqual([]);
});

test('the health profile', async () => {
  for (const family of families) {
    for (const { name } of family.terms) hear(createEntry('diego-member', family, name));
  }
  await hearReply('GET /main/api/v2/me');
  expect([...missing]).toEqual([]);
});

const OPERATIONS = [
  '/main/api/v2/homepage',
  '/main/api/v2/membership/checkout?product=ZelkMD',
  '/main/api/v2/home_triage',
  '/main/api/v2/search/specializations',
  '/main/api/v2/search/conditions',
  '/main/api/v2/search/tests',
  '/main/api/v2/treatment-plans/erectile-dysfunction/options',
  '/main/api/v2/treatment-plans/birth-control/options',
  '/main/api/v2/treatment-plans/behavioral-health/options',
  '/main/payments/api/v1/products?name=ZelkMD',
  '/main/payments/api/v2/offerItems/zelkmd?byName=true',
  '/main/payments/api/v2/offerItems/zelkmd',
  '/payments/api/v3/users/authenticated/paywall?flowName=x',
  '/payments/api/v3/users/authenticated/paywall?flowName=membership',
  '/payments/api/v3/users/authenticated/coupons?promotionCode=WELCOME20',
  '/accounts/legalAgreement/diego/required',
  '/analytics/engagement/content-cards',
];

test.each(OPERATIONS)('GET %s', async (path) => {
  await hearReply(`GET ${path}`);
  expect([...missing]).toEqual([]);
});

const PAGES = [
  'pages/account-ui/redurivore/login',
  'pages/account-ui/redurivore/login/phone',
  'pages/account-ui/redurivore/sign-up',
  'pages/account-ui/redurivore/logout',
  'pages/account-ui/redurivore/email-signin?login_email=diego@example.com',
  'pages/account-ui/redurivore/new-password',
  'identity/api/v1/login_email?variant=assoc',
  'pages/partner-login/api/auth/pellor/login/return',
  'pages/partner-login/done',
  'pages/partner-login/done?error=x',
  'pages/test-sites',
  'pages/web-flow/ed',
  'pages/site/learn/medication/sildenafil',
  'pages/help/faq',
  'pages/help/delete-account',
  'pages/help/ssn',
  'pages/help/contact',
  'pages/labs/map',
  'pages/labs/quest',
  'pages/membership/cancel',
  'pages/site/articles/better-sleep',
  'pages/site/articles/flu-shots',
  'pages/site/articles/blood-pressure',
  'pages/site/terms-of-service',
  'pages/site/privacy-policy',
  'pages/site/legal-information',
  'pages/site/privacy-practices',
  'pages/site/legal/informedConsent',
  'pages/site/legal/teenConsent',
  'pages/site/legal/carePlanDisclaimer',
  'card-processor/frame?account=local',
];

// Pages are HTML and are fetched without a token, so `hearReply` doesn't fit. `pageInSpanish`
// finds the texts in the markup and hands each one to `hear`.
test.each(PAGES)('the page %s', async (path) => {
  const { text, status } = await send(`GET /${path}`);
  expect(status).toBe(200);
  pageInSpanish(text, (part) => String(hear(part)));
  expect([...missing]).toEqual([]);
});

test('earlier chats, what began on the website, a treatment that is not prescribed, and codes', () => {
  const chat = visit();
  chats.current.push(chat);
  // Leaves a rejected treatment tied to this chat's case, so that the records made below cover
  // that outcome too.
  reject(createPlan(accountById('diego')!, { drelmpyCaseId: chat.caseId }));
  for (const { begin } of Object.values(beginnings)) begin(accountById('diego')!);
  hear(chats.current.map((one) => [toServerCase(one), toStartRecord(one)]));
  // UNKNOWN is not among the vouchers, so the reply to a code that doesn't exist is heard along
  // with the others.
  hear(Object.keys({ ...vouchers, UNKNOWN: {} }).map(readCoupon));
  expect([...missing]).toEqual([]);
});

test('each text stands in one area', () => {
  const texts = areas.flatMap((words) => Object.keys(words));
  // Keys can't repeat within one area, so a text found again at a later index stands in two areas,
  // where its translations could drift apart.
  expect(texts.filter((text, index) => texts.indexOf(text) !== index)).toEqual([]);
});

test('what is in Spanish already stays as it is, and with it what a member has written', () => {
  const texts = areas.flatMap((words) => Object.values(words));
  // Translating twice must change nothing. “Terms” becomes “Condiciones”, for example, so
  // “Condiciones” may not itself be a key with another translation.
  expect(texts.filter((text) => inSpanish(text) !== text)).toEqual([]);
});

describe('who reads Spanish', () => {
  const QUESTION = 'GET /main/api/v2/home_triage';
  const token = async (id: string) => (await issuePair(id, 'drelm_app', 'main')).access_token;

  // Without a header the account decides: Spanish for diego, English for ana. An accept-language
  // header outweighs the account in both directions.
  test.each([
    ['diego', {}, '¿Cómo podemos ayudarle?'],
    ['ana', {}, 'How can we help?'],
    ['ana', { 'accept-language': 'es-US,es;q=0.9' }, '¿Cómo podemos ayudarle?'],
    ['diego', { 'accept-language': 'en-US' }, 'How can we help?'],
  ])('%s with %j is asked "%s"', async (id, headers, title) => {
    expect((await send(QUESTION, { token: await token(id), headers })).reply.content.title).toBe(title);
  });

  // Both messages have the same text and differ only in their sender, so the sender alone decides
  // what is translated. The listener has to be in place before `sayLive` is called.
  test('live messages too, and what the member wrote stays', async () => {
    const chat = visit();
    const said: unknown[] = [];
    followLiveMessages(({ message }) => said.push(message));
    sayLive(chat, [
      { type: 'text', sender_id: SERVER_ID, data: { text: 'How was your visit?' } },
      { type: 'text', sender_id: 'diego', data: { text: 'How was your visit?' } },
    ]);
    const [reply] = said;
    expect(Object(reply).next_messages).toMatchObject([
      { data: { text: '¿Cómo fue su consulta?' } },
      { data: { text: 'How was your visit?' } },
    ]);
  });

  // Every request carries the same English header, so only the posted `appLocale` can turn the
  // cards Spanish. The first request shows that they were English before.
  test('the cards of the home tab are in the language that the app has named, whatever the browser reads', async () => {
    const CARDS = 'GET /analytics/engagement/content-cards';
    const body = [{ type: 'attribute', name: 'appLocale', value: 'es-US' }];
    const headers = { 'accept-language': 'en-US', 'content-type': 'application/json' };
    expect((await send(CARDS, { headers })).text).toContain('Time for your yearly check-up');
    await send('POST /analytics/engagement', { body, headers });
    expect((await send(CARDS, { headers })).text).toContain('Le toca su chequeo anual');
  });

  test('a search finds the words that its asker reads', async () => {
    const headers = { 'accept-language': 'es-US' };
    // “asm” is part of “Asma” but not of “Asthma”, so a hit shows that the Spanish names are
    // searched.
    const search = 'GET /main/api/v2/search/ontology?q=asm&family=conditions';
    expect((await send(search, { token: await token('diego'), headers })).reply.data).toMatchObject([{ name: 'Asma' }]);
  });

  test.each([
    'main/api/v2/search/ontology?q=amoxicilina&family=allergies',
    'main/api/v2/search/ontology?q=amoxicilina&family=medications',
    'main/api/v2/search_medication?q=amoxicilina',
    'main/api/v2/search/drugs?q=amoxicilina',
  ])('%s finds a medicine by its Spanish name', async (search) => {
    // The medicine is found by its Spanish name, yet the reply still contains the name on its
    // label.
    expect((await send(`GET /${search}`, { token: await token('diego') })).text).toContain('Amoxicillin');
  });
});

/**
 * Makes a chat about a cough and gives it a case. Tests that then read it through a route or from
 * `chats.current` add it there themselves.
 */
function visit(ownerId = 'diego', member_id?: string): Chat {
  const chat = newChat(accountById(ownerId)!, { type: 'anamnestic', subject: 'cough', member_id });
  takeCase(chat);
  return chat;
}

/**
 * Always asks as diego, so a chat that is read through it should be his. It throws on a status of
 * 400 or more, so that an error reply can't pass for one with nothing missing.
 */
async function hearReply(operation: string) {
  const token = (await issuePair('diego', 'drelm_app', 'main')).access_token;
  // Diego reads Spanish by default. The header asks for the English texts, which are the ones that
  // `hear` can look up.
  const { reply, status } = await send(operation, { token, headers: { 'accept-language': 'en-US' } });
  if (status >= 400) throw new Error(`${status} ${operation}`);
  hear(reply);
  return reply;
}
