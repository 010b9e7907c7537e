import { NavService } from '#/navigation/src/nav-service';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { provideService } from '#/services/src/testing/provide-service';
import { logIn } from '#/testing/src/app';
import { settle } from '#/testing/src/settle';
import type { IntentResult } from '#/wire/src/search';
import { getInitChatData } from './get-init-chat-data';
import { openSymptomPicker } from './open-symptom-picker';
import { startChatFromPickerWithProps } from './start-chat-from-picker';

const result = (action: IntentResult['action'], extra?: IntentResult['extra']): IntentResult => ({
  code: 'cough',
  name: ['Cough', 'dry or wet'],
  action,
  extra,
});

let navigate: jest.SpyInstance;
beforeEach(async () => {
  await logIn('ben');
  navigate = jest.spyOn(NavService, 'navigate').mockImplementation();
});
afterEach(() => navigate.mockRestore());

provideService(Ids.HomeButtonsProvider, { getBehavioralHealthChatId: () => undefined });

test.each([
  ['start_health_dialogue', 'anamnestic', 'cough', { type: 'symptom', data: { cough: true }, userSelection: 'Cough' }],
  ['choose_chief_complaint', 'pre_health_chat', 'intent_picker', { type: 'condition', data: { cough: true } }],
  ['covid', 'pre_health_chat', 'intent_picker', { type: 'condition', data: { cough: true } }],
  ['sub_acute', 'pre_health_chat', 'intent_picker', { type: 'text', data: { text: 'placeholder' } }],
] as const)('%s starts a case of type %s', (action, type, subject, message) => {
  const selection = result(action);
  expect(getInitChatData({ selection, userId: 'ben', memberId: 'leo', data: { isPreHealthChat: true } })).toEqual({
    type,
    subject,
    selection,
    member_id: 'leo',
    isPreHealthChat: true,
    messages: [{ ...message, sender_id: 'ben', userInitiated: true }],
  });
});

test.each([
  [
    'the primary-care chat',
    result('primary_care', { primary_care_chat_id: 'pc' }),
    { chatId: 'pc', userId: 'ben', visitId: 'v' },
  ],
  [
    'a new primary-care chat',
    result('primary_care'),
    { initChatData: { type: 'primary_care', subject: 'primary_care', source: 'app' }, userId: 'ben', visitId: 'v' },
  ],
  [
    'the behavioural-health chat',
    result('bh', { bh_chat_id: 'bh' }),
    { chatId: 'bh', userId: 'ben', visitId: 'v', onCancel: expect.any(Function) },
  ],
  [
    'a new behavioural-health chat',
    result('bh'),
    {
      initChatData: { type: 'post_anamnestic', subject: 'behavioral_health', source: 'app' },
      onCancel: expect.any(Function),
    },
  ],
])('a result leads to %s', async (_, selection, params) => {
  startChatFromPickerWithProps(selection, { visitId: 'v' });
  await settle();
  expect(navigate.mock.calls).toEqual([[Routes.AppChat, params]]);
});

test.each([
  [undefined, []],
  [{ hasUCOnlyFlag: true }, ['primary_care']],
  [{ hasUCOnlyFlag: true, payerAlias: 'brevand' }, ['primary_care', 'bh']],
  [{ payerAlias: 'Brevand' }, ['bh']],
])('with %j the picker leaves out %j', (chatProps, excludeActions) => {
  openSymptomPicker(false, chatProps);
  expect(navigate).toHaveBeenCalledWith(Routes.SearchDialogs, expect.objectContaining({ excludeActions }));
});
