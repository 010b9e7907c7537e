import { fireEvent, screen } from '@testing-library/react-native';
import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute, renderScreen, TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { readDraft, returnWords } from '#/utils/src/unfinished';
import type { OverlayButton } from '#/wire/src/chat';
import type { Chat } from '../../../../local-backend/src/chats/chat';
import { navigateToBottomSheetFooter } from './footer-bottom-sheet';
import { FooterOverlayView } from './footer-overlay-view';

const text = (value: string) => ({ type: 'text', value }) as const;
const button = (label: string, type = 'option'): OverlayButton => ({ identifier: label, text: text(label), type });
const question = (identifier: string, options: string[]) => ({
  identifier,
  title: text(identifier),
  options: options.map((option) => button(option)),
});

const buttons: OverlayButton[] = [
  {
    ...button('Rate', 'surveys_v2'),
    data: { title: 'Your visit', surveys: [question('visit', ['Good', 'Bad']), question('again', ['Yes', 'No'])] },
  },
  {
    ...button('Ask', 'menu'),
    next: { content: { headerTitle: text('Topic') }, buttons: [button('Billing', 'care_team'), button('Other')] },
  },
];

const menu = { chatId: undefined, patientId: undefined, onPress: () => {}, onSubmit: () => {} };

const choose = async (label: string) => press(await screen.findByText(label, {}, { timeout: 10_000 }));

async function draw(chatType: string, patientId = 'ana-member') {
  const heard = { onAnswer: jest.fn(), onCloseBottomSheet: jest.fn(), onSelectActionButton: jest.fn() };
  await logIn('ana');
  await renderScreen(
    <FooterOverlayView
      payload={{ triage_menu: { buttons } }}
      chatId="chat-closed"
      chatType={chatType}
      patientId={patientId}
      onSelectSchedulerButton={() => {}}
      {...heard}
    />,
  );
  return heard;
}

async function askAboutBilling(): Promise<void> {
  await choose('Ask');
  await choose('Billing');
  await settle(() => fireEvent.changeText(screen.getByPlaceholderText('Type your message'), 'Charged twice'));
  await choose('Send message');
}

test('a survey sends the last choice of every question, once', async () => {
  const { onSelectActionButton } = await draw('intake');
  await choose('Rate');
  await choose('Good');
  await press(screen.getByLabelText(/back/i));
  await choose('Bad');
  expect(onSelectActionButton).not.toHaveBeenCalled();
  const [yes, no] = [screen.getByText('Yes'), screen.getByText('No')];
  await settle(() => [fireEvent.press(yes), fireEvent.press(no)]);
  expect(onSelectActionButton.mock.calls).toEqual([
    [{ action: { type: 'surveys_v2', answers: { visit: 'Bad', again: 'Yes' } } }],
  ]);
});

test.each([
  [
    'a question',
    'care_team',
    async () => {
      await settle(() => fireEvent.changeText(screen.getByPlaceholderText('Type your message'), 'Charged twice'));
      await choose('Send message');
    },
  ],
  ['an intake', 'intake', async () => {}],
])('the way back from the chat that %s opens leads to the one it was chosen in', async (_, type, goOn) => {
  await logIn('ana');
  await renderRoute(Routes.AppChat, { chatId: 'chat-closed' });
  const topic = { ...button('Billing', type), data: { uri: 'app://intake?intentId=1' } };
  const coreFooterMessage = { content: { headerTitle: text('Topic') }, buttons: [topic] };
  await settle(() => navigateToBottomSheetFooter({ ...menu, coreFooterMessage, chatType: 'intake' }));
  await choose('Billing');
  await goOn();
  const names = NavService.getState()?.routes.map(({ name }) => name);
  expect(names).toEqual([TEST_ROUTE, Routes.AppChat, Routes.AppChat]);
  await settle(() => NavService.back());
  expect(NavService.getState()?.routes.at(-1)?.params).toMatchObject({ chatId: 'chat-closed' });
});

test('in the care team’s chat a question is an answer there, and the text box follows', async () => {
  const { onAnswer, onCloseBottomSheet } = await draw('care_team');
  await askAboutBilling();
  expect(onAnswer.mock.calls).toMatchObject([[{ data: { text: 'Charged twice', triage_intent: 'Billing' } }]]);
  expect(onCloseBottomSheet).toHaveBeenCalledWith(true);
});

test.each([500, 'reply lost'] as const)(
  'from another chat it goes to the care team, once, also after a failure (%s)',
  async (failure) => {
    const { onAnswer } = await draw('intake');
    backend.fail('POST /main/api/v2/chats/*/messages', failure, { times: 1 });
    await askAboutBilling();
    expect(fakeAlerts.open).toHaveLength(failure === 500 ? 1 : 0);
    if (failure === 500) await choose('Send message');
    const { messages } = await backend.control<Chat>('GET /chats/chat-care-team');
    expect(messages.filter(({ data }) => data?.text === 'Charged twice')).toHaveLength(1);
    expect(onAnswer).not.toHaveBeenCalled();
  },
);

test.each(['care_team', 'intake'])(
  'words that came back to the %s chat begin the question, and go with it',
  async (type) => {
    await draw(type);
    await settle(() => returnWords('chat-closed', 'It still hurts'));
    await choose('Ask');
    await choose('Billing');
    expect(await screen.findByDisplayValue('It still hurts')).toBeOnTheScreen();
    expect(await readDraft('chat-closed')).toBe('It still hurts');
    await choose('Send message');
    expect(await readDraft('chat-closed')).toBeUndefined();
  },
);

test('a question is there again when its sheet was closed, and not once it is sent', async () => {
  await draw('care_team');
  const open = async () => {
    await choose('Ask');
    await choose('Billing');
  };
  await open();
  await settle(() => fireEvent.changeText(screen.getByPlaceholderText('Type your message'), 'Charged twice'));
  await settle(() => NavService.back());
  await open();
  fireEvent.changeText(await screen.findByDisplayValue('Charged twice'), 'Charged twice on Monday');
  await choose('Send message');
  expect(await readDraft('chat-closed')).toBeUndefined();
});

test('a question from the visit of a child for whom nobody wrote yet begins the child’s own chat, once', async () => {
  await draw('intake', 'leo');
  backend.fail('POST /main/api/v2/chats', 'reply lost', { times: 1 });
  await askAboutBilling();
  await choose('Send message');
  const chats = await backend.control<Chat[]>('GET /chats');
  const begun = chats.filter(({ type, memberId }) => type === 'care_team' && memberId === 'leo');
  expect(begun).toMatchObject([{ messages: [{ data: { text: 'Charged twice' } }] }]);
  expect(NavService.getCurrentRoute()?.params).toMatchObject({ chatId: begun[0]?.id });
});

test('a question that was asked before, and fails when it is asked again, is not taken for sent', async () => {
  await draw('intake');
  const former = {
    type: 'text',
    sender_id: 'ana',
    from: 'patient',
    skip_email: false,
    data: { text: 'Charged twice' },
  } as const;
  await api.sendCaseMessage('chat-care-team', former);
  backend.fail('POST /main/api/v2/chats/*/messages', 500, { times: 1 });
  await askAboutBilling();
  expect(fakeAlerts.open).toHaveLength(1);
});
