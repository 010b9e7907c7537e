import { Ids } from '#/services/src/ids';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import type { ServerCase, ServerMessage } from '#/wire/src/chat';
import { setChats, setHidden } from '../../actions/chats';
import { type RootState, rootReducer } from '../root-reducer';
import {
  getActiveCaseId,
  getChats3,
  getHighPriorityBadgeColor,
  getOngoingCareChats,
  getUnreadTotal,
} from './chats-selectors';
import { getTextRepresentation } from './message-summary';

const texts = provideContent({
  'chat.doyouhave': 'Do you have {{name}}?',
  'chat.results.noresults': 'No results',
  'ac.severe.title': 'See a doctor now',
  'ccm.chatitem.gotodashboard': 'Go to your dashboard',
  'chat.with.doctor.chat_flow.ask_a_question.display': 'Question: {{question}}',
});
const symptoms: Record<string, object> = {
  cough: { name: 'Cough', svgImage: 'cough.svg' },
  fever: { name: 'Fever', prompt: 'Does {{name}} have a **fever**?' },
  general_question: { name: 'Your question', svgImage: 'question.svg' },
};
provideService(Ids.Content, {
  ...texts,
  getSymptom: (code) => ({ ...symptoms[code] }),
  getAttribute: (symptom, attribute) => ({ prompt: `How long, ${symptom}.${attribute}?` }),
  getProfile_Unsafe: (code) => ({ name: code, ccmIcons: 'heart.svg' }),
  getFields_Unsafe: (type, code) => ({ name: `${type} ${code}`, svg: 'intent.svg' }),
});

const listed = (id: string, type: string, more: Partial<ServerCase> = {}): ServerCase => ({
  id,
  type,
  unread_messages: 1,
  chief_case_id: `case-${id}`,
  ...more,
});

const stateOf = (...cases: ServerCase[]): RootState => rootReducer(undefined, setChats(cases));
const saying = (last_readable_message: Omit<ServerMessage, '_id'>) => ({
  current_visit: { id: 'visit', last_readable_message },
});

test.each<[string, ServerCase, object]>([
  [
    'has its own title and icon',
    listed('a', 'anamnestic', {
      subject: 'cough',
      title: 'common.title',
      contentful: { title: 'x' },
      icon_url: 'own.svg',
    }),
    { title: 'common.title', iconURI: 'own.svg', subtitle: '' },
  ],
  [
    'has half of them',
    listed('a', 'primary_care', { subject: 'cough', icon_url: 'own.svg', preview_msg: 'Hello' }),
    { title: 'Cough', iconURI: 'cough.svg', subtitle: 'Hello' },
  ],
  [
    'is about something that has no name in the content',
    listed('a', 'anamnestic', { subject: 'knee', title: 'My knee hurts' }),
    { title: 'My knee hurts' },
  ],
  [
    'is about an intent',
    listed('a', 'anamnestic', {
      subject: 'intent_picker',
      intent_picker_selection: { type: 'condition', code: 'flu' },
    }),
    { title: 'condition flu', iconURI: 'intent.svg' },
  ],
  [
    'is about a complaint of common care',
    listed('a', 'anamnestic', {
      subject: 'common_care_intent',
      chat_title_appstring: { type: 'text', value: 'Care for {{x}}', variables: { value: { value: 'cough' } } },
    }),
    { title: 'Care for ', iconURI: 'cough.svg' },
  ],
  [
    'ends with a message that has no words',
    listed('a', 'renew_rx', { subject: 'cough', ...saying({ type: 'question' }) }),
    { subtitle: null },
  ],
  [
    'manages a condition outside of a visit',
    listed('a', 'management', { subject: 'hypertension' }),
    { title: 'hypertension', iconURI: 'heart.svg', subtitle: 'Go to your dashboard' },
  ],
  [
    'asks a question of 41 characters',
    listed('a', 'ask_a_question', { user_general_question: 'x'.repeat(41) }),
    { title: `Question: ${'x'.repeat(40)}...`, iconURI: 'question.svg' },
  ],
  [
    'is an intake',
    listed('a', 'intake', saying({ type: 'text', data: { text: 'Hi' } })),
    { title: 'intake', subtitle: 'Hi' },
  ],
])('a listed chat that %s', (_, chat, expected) => {
  expect(getChats3(stateOf(chat))).toMatchObject([expected]);
});

test.each<[Omit<ServerMessage, '_id'>, string | null]>([
  [{ type: 'symptom', data: { cough: true } }, 'Do you have Cough?'],
  [{ type: 'symptom', data: { unheard_of: true } }, 'Do you have unheard_of?'],
  [
    { type: 'symptom', data: { symptom_id: 'fever' }, context: { is_child: true }, variables: { name: "O'Brien" } },
    "Does O'Brien have a fever?",
  ],
  [{ type: 'attribute', data: { cough: { duration: 3 } } }, 'How long, cough.duration?'],
  [{ type: 'results', data: { value: [{ id: 'flu', change: 'removed' }] } }, 'No results'],
  [
    {
      type: 'ac_results',
      data: {
        value: [
          { id: 'flu', change: 'removed' },
          { id: 'cold', is_severe: true },
        ],
      },
    },
    'See a doctor now',
  ],
  [{ type: 'doctor_diagnosis', data: { value: [{ id: 'cold' }] } }, 'cold'],
  [{ type: 'text' }, ''],
  [{ type: 'photo' }, null],
])('%j reads "%s"', (message, words) => {
  expect(getTextRepresentation(message)).toBe(words);
});

test('a hidden chat is not listed but counts as unread, and one that stands twice in the order is listed once', () => {
  const state = stateOf(listed('a', 'intake'), listed('b', 'intake'), listed('a', 'intake'));
  const hidden = rootReducer(state, setHidden('b', true));
  expect(getChats3(hidden).map(({ _id }) => _id)).toEqual(['a']);
  expect(getUnreadTotal(hidden)).toBe(2);
  expect(getActiveCaseId(hidden)).toBeNull();
});

test('lists stay the same objects until the chats change', () => {
  const state = stateOf(listed('team', 'care_team'), listed('care', 'primary_care'), listed('rx', 'renew_rx'));
  const ongoing = getOngoingCareChats(state);
  expect(ongoing.map(({ _id }) => _id)).toEqual(['care', 'team', 'rx']);
  expect(getOngoingCareChats({ ...state, foregroundFlags: { isAppOpenFromNotification: true } })).toBe(ongoing);
});

test.each([
  ['nothing without a badge', [{}], undefined],
  ['the brand colour', [{ chat_list_item: { show_badge: true } }, { zelkmd_active: true }], 'brand_green'],
  [
    'an alert for a running doctor chat',
    [{ chat_list_item: { show_badge: true }, zelkmd_active: true }],
    'general_alert',
  ],
])('the badge shows %s', (_, cases, color) => {
  expect(getHighPriorityBadgeColor(stateOf(...cases.map((more, index) => listed(`${index}`, 'intake', more))))).toBe(
    color,
  );
});
