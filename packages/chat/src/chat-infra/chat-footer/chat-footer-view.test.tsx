import { fireEvent, screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, pressInPlace, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { anyChat } from '../../../../../local-backend/src/services/main-backend/chat-control';
import { input } from '../../chat-messages/input/input-message';
import { FooterOverlay } from '../../chat-messages/input/overlay/footer-overlay';
import { question } from '../../chat-messages/question/question-message';
import { UIFooterTypes } from '../../constants';
import { openChat } from '../../test/open-chat';
import { registerMessageTypes } from '../messages/registry';
import { ChatFooterListenerV2 } from './chat-footer-listener-v2';
import { ChatFooterView, ChatFooterViewV2 } from './chat-footer-view';

const ACTION = 'POST /main/api/v2/chats/*/zelkmd_footer/action';
const POST = 'POST /main/api/v2/chats/*/messages';
const GENERIC_ACTION = 'POST /main/api/v2/footer/action';
const CHECK_IN = 'POST /main/api/v2/appointment_scheduler/*/request_live_visit';
const ENDED = { type: 'text', value: 'This visit has ended.' };
const AGAIN = { text: { type: 'text', value: 'Talk to a clinician again' }, action_payload: { key: 'chat_now' } };
const WAITING = 'A clinician will be with you soon.';

registerMessageTypes({ input, question });

beforeEach(async () => {
  await logIn('ana');
  await backend.control('POST /clock/stop');
});

const find = (words: string) => screen.findByText(new RegExp(`^\\W?${words}\\W?$`), {}, { timeout: 10_000 });
const choose = async (words: string) => press(await find(words));

async function draw(chatId: string) {
  const { footer } = await openChat({ chatId });
  await renderScreen(<ChatFooterView model={footer} />);
  return footer;
}

test('a visit ends only by the popup’s own button, not by its other one or by going back', async () => {
  await draw('chat-clinician-active');
  await choose('End visit');
  await choose('Keep chatting');
  await choose('End visit');
  await find('End this visit\\?');
  await settle(() => NavService.back());
  expect(backend.requests(ACTION)).toEqual([]);
  const end = await find('End visit');
  await settle(() => [fireEvent.press(end), fireEvent.press(end)]);
  await press(screen.getAllByText('End visit').at(-1)!);
  expect(backend.requests(ACTION)).toMatchObject([{ body: { key: 'end_visit' } }]);
});

test('what is being typed outlasts a refresh of the footer', async () => {
  const footer = await draw('chat-clinician-active');
  const field = screen.getByTestId('text_input_footer');
  await settle(() => fireEvent.changeText(field, 'The left'));
  await settle(() => footer.clinician.refresh());
  expect(screen.getByDisplayValue('The left')).toBe(field);
});

test('whoever is writing when the clinician ends the visit keeps the text box until nothing is left in it', async () => {
  const footer = await draw('chat-clinician-active');
  const field = screen.getByTestId('text_input_footer');
  await settle(() => fireEvent.changeText(field, 'Oh, and'));
  const ended = { state: 'triage_menu', banner: { text: ENDED }, triage_menu: { triage_buttons: [AGAIN] } };
  backend.fail('POST /main/api/v2/chats/*/zelkmd_footer/refresh', 200, { body: ended });
  await settle(() => footer.clinician.refresh());
  expect(screen.getByDisplayValue('Oh, and')).toBe(field);
  await find('This visit has ended\\.');
  await settle(() => fireEvent.changeText(field, ''));
  await settle(() => footer.clinician.refresh());
  await find('Talk to a clinician again');
});

test.each([
  ['words that the visit’s end has overtaken come back before what is being typed', 'text', 'I forgot\nThe left'],
  ['a photo that it has overtaken leaves what is being typed as it is', 'photo', 'The left'],
] as const)('%s', async (_, type, typed) => {
  const { engine, footer } = await openChat({ chatId: 'chat-clinician-active' });
  await renderScreen(<ChatFooterView model={footer} />);
  backend.fail(POST, 409, { times: 1, body: { error: 'case_closed' } });
  const release = backend.hold(POST);
  const data = type === 'text' ? { text: 'I forgot' } : { text: '', signedUrl: 'https://photos.example/1' };
  await settle(() => engine.onAnswer('', { type, virtualDoctor: true, data }));
  await settle(() => fireEvent.changeText(screen.getByTestId('text_input_footer'), 'The left'));
  await release();
  await choose('Ok');
  expect(screen.getByTestId('text_input_footer').props.value).toBe(typed);
});

test.each([
  ['chat-closed', 'Talk to a clinician again'],
  ['chat-clinician-active', 'End visit', 'End visit'],
  ['chat-visit-today', 'Start my visit now', 'Yes, start my visit now'],
])('a control that can’t reach the service says so, in %s', async (chatId, ...presses) => {
  await draw(chatId);
  const reconnect = backend.fail('/main', 'offline');
  for (const words of presses) {
    await find(words);
    await press(screen.getAllByText(new RegExp(`^\\W?${words}\\W?$`)).at(-1)!);
  }
  expect(fakeAlerts.open.map(({ title }) => title)).toEqual(['That didn’t work']);
  reconnect();
  expect(await find(presses[0]!)).toBeOnTheScreen();
});

test('whoever waits for a clinician can leave a message instead', async () => {
  await draw('chat-closed');
  await choose('Talk to a clinician again');
  await find(WAITING);
  await choose('Leave a message');
  expect(await screen.findByTestId('text_input_footer')).toBeOnTheScreen();
});

test('where the service has nothing to offer but to wait, the chat says so', async () => {
  const footer = await draw('chat-clinician-active');
  backend.fail('POST /main/api/v2/chats/*/zelkmd_footer/refresh', 200, { body: { state: 'async_cx_no_input_footer' } });
  await settle(() => footer.clinician.refresh());
  expect(await find('Your message was passed on. You’ll get an answer here.')).toBeOnTheScreen();
});

test.each([
  [10_000, 'Change'],
  [0, 'Check in'],
  [-60, 'Choose a new time'],
])('there, whoever has a visit in %i minutes can press "%s"', async (inMinutes, words) => {
  await backend.control('POST /chats/chat-closed/booking', { inMinutes });
  const footer = await draw('chat-closed');
  backend.fail('POST /main/api/v2/chats/*/zelkmd_footer/refresh', 200, { body: { state: 'async_cx_no_input_footer' } });
  await settle(() => footer.clinician.refresh());
  expect(await find(words)).toBeOnTheScreen();
});

test('the second listener’s area can be written in', async () => {
  const { engine } = await openChat({ chatId: 'chat-clinician-active' });
  const footer = new ChatFooterListenerV2(engine, { key: 'chat' });
  engine.addListener(footer);
  await renderScreen(<ChatFooterViewV2 model={footer} />);
  await settle(() => footer.clinician.refresh());
  await settle(() => fireEvent.changeText(screen.getByTestId('text_input_footer'), 'The left'));
  expect(screen.getByDisplayValue('The left')).toBeOnTheScreen();
});

test.each([
  [[true], 'SHOW', 1],
  [[true, true, false, false], 'HIDE', 2],
  [[false], 'IDLE', 1],
  [[true, undefined], 'IDLE', 1],
])(
  'after free text was %j the second listener’s footer is %s, and was cleared %i times',
  async (said, visibility, times) => {
    const { engine } = await openChat({ chatId: 'chat-clinician-active' });
    const { clinician } = new ChatFooterListenerV2(engine, { key: 'chat' });
    const onClearFooter = jest.fn();
    const { visit } = Object.assign(clinician, { onClearFooter });
    for (const isAvailable of said) visit.checkForZelkMdFooter(isAvailable);
    expect([visit.showZelkMdFooter, onClearFooter.mock.calls.length]).toEqual([visibility, times]);
  },
);

test('a double tap in the menu acts once', async () => {
  await draw('chat-closed');
  const again = await find('Talk to a clinician again');
  await settle(() => [fireEvent.press(again), fireEvent.press(again)]);
  expect(backend.requests(ACTION)).toHaveLength(1);
  await find(WAITING);
});

test('a double tap in the menu doesn’t press what the service puts in its place', async () => {
  await draw('chat-closed');
  const pay = { text: { type: 'text', value: 'Pay and go on' }, action_payload: { key: 'pay' } };
  backend.fail(ACTION, 200, { times: 1, body: { state: 'triage_menu', triage_menu: { triage_buttons: [pay] } } });
  await pressInPlace(await find('Talk to a clinician again'));
  await pressInPlace(await find('Pay and go on'));
  expect(backend.requests(ACTION)).toEqual([]);
});

test('a double tap on an action of the generic footer acts once, and what came of it is asked for also without an answer', async () => {
  const { footer } = await openChat({ chatId: 'chat-closed' });
  const text = { type: 'text', value: 'Talk again' } as const;
  const button = { identifier: 'again', text, type: 'action', action: { key: 'chat_now' } };
  await renderScreen(
    <FooterOverlay
      {...{
        type: UIFooterTypes.INPUT,
        runtimeId: '',
        chatId: 'chat-closed',
        listener: footer.clinician,
        onAnswer: () => {},
      }}
      footerPayload={{ triage_menu: { subtype: 'overlay', buttons: [button] } }}
    />,
  );
  backend.fail(GENERIC_ACTION, 'reply lost');
  const again = await find('Talk again');
  await settle(() => [fireEvent.press(again), fireEvent.press(again)]);
  expect(backend.requests(GENERIC_ACTION)).toHaveLength(1);
  expect(footer.clinician.payload.state).toBe('waiting_room_no_input_footer');
});

test('a booked visit is given up only when the member confirms it, and the menu works again after they decline', async () => {
  await draw('chat-visit-today');
  expect(screen.getByText(/Visit scheduled for \w{3} \w{3} \d+, \d+:\d\d[ap]m [A-Z]/)).toBeTruthy();
  await choose('Start my visit now');
  await choose('Keep my scheduled time');
  expect(backend.requests(ACTION)).toEqual([]);
  await choose('Start my visit now');
  await choose('Yes, start my visit now');
  await find(WAITING);
  expect(screen.queryByText(/Visit scheduled for/)).toBeNull();
});

test('a visit that is moved while its chat is open no longer asks to check in, and one that ended can be followed by another', async () => {
  const footer = await draw('chat-closed');
  const isBooked = async (inMinutes: number) => {
    await backend.control('POST /chats/chat-closed/booking', { inMinutes });
    await settle(() => footer.clinician.refresh());
  };
  await isBooked(10);
  expect(screen.getByText('Check in')).toBeOnTheScreen();
  await isBooked(10_000);
  expect(screen.queryByText('Check in')).toBeNull();
  await find('Change');
  await isBooked(-20);
  await find('Choose a new time');
  await isBooked(0);
  await choose('Check in');
  await find(WAITING);
});

test('a follow-up stays above the text box, where it can also be joined, until it is cancelled elsewhere', async () => {
  const isBooked = (inMinutes: number) => backend.control('POST /chats/chat-closed/booking', { inMinutes });
  await isBooked(10_000);
  const footer = await draw('chat-closed');
  await choose('Leave a message');
  expect(await screen.findByTestId('text_input_footer')).toBeOnTheScreen();
  await find('Change');
  await isBooked(5);
  await settle(() => footer.clinician.refresh());
  await find('Check in');
  await backend.control('POST /clinician/chat-closed/join');
  await settle(() => footer.clinician.refresh());
  expect(screen.queryByText('Check in')).toBeNull();
  await isBooked(10_000);
  await settle(() => footer.clinician.refresh());
  await find('Change');
  anyChat('chat-closed').visitAt = undefined;
  await settle(() => footer.clinician.refresh());
  expect(screen.queryByText('Change')).toBeNull();
});

test('shortly before a booked visit the member checks in, also after a failure', async () => {
  const visitAt = Math.floor(Date.now() / 1000) + 300;
  const booked = { owner: 'ana', visitType: 'virtual_doctor', status: 'pending', visitAt };
  const messages = [{ type: 'text', data: { text: 'Booked' } }];
  await draw((await backend.control<{ id: string }>('POST /chats', { ...booked, messages })).id);
  backend.fail(CHECK_IN, 500, { times: 1 });
  await choose('Check in');
  await settle(() => fakeAlerts.press('Try again'));
  await find(WAITING);
});
