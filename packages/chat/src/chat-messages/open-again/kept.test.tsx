import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { fakeKeyValueStore } from '#/platform/src/key-value-store/fake';
import { fakeLiveChannel } from '#/platform/src/live-channel/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { endSession } from '#/utils/src/async/session-scope';
import { ask, backKey, find, posted, type Question, type Step, take, tap } from '../../test/ask-question';
import { topParams } from '../../test/stand-in-screens';

const SLOW = { timeout: 10_000 };
const NOT_SENT = 'Not sent. Send again';
const chatId = 'chat-clinician-active';

const sends = (name: string) => backend.control(`POST /clinician/${chatId}/send/${name}`);
const writes = (text: string) => backend.control(`POST /clinician/${chatId}/write`, { text });
const open = async () => {
  await settle(() => NavService.navigate(Routes.AppChat, { chatId }));
  await screen.findByTestId('text_input_footer', {}, SLOW);
};
const enters = (label: string, text: string) => async () => {
  const field = (await screen.findAllByLabelText(label, {}, SLOW)).at(-1)!;
  await settle(() => fireEvent.changeText(field, text));
};
const holds = (text: string | RegExp) => async () => screen.findByDisplayValue(text, {}, SLOW);
const back = () => settle(() => NavService.back());

beforeEach(async () => {
  await logIn('ana');
  await backend.control('POST /clock/stop');
});

const options = ['Ice', 'Rest', 'Tea'].map((display) => ({ display, value: { display } }));
const severalChoices: Question = { type: 'question', subtype: 'multi-choice', data: { options } };
const pictures: Question = {
  ...severalChoices,
  representation: 'symptom_cards',
  data: { options: ['Cough', 'Fever', 'Rash', 'Pain'].map((display) => ({ display, value: display })) },
};
const bodyMap: Question = {
  type: 'attribute',
  subtype: 'location',
  data: { back_pain: { location: ['3113', '3114'] } },
};
const typed: Question = { type: 'input', subtype: 'text', data: { placeholder: 'In your own words' } };

const ticked = () => screen.queryAllByRole('checkbox', { checked: true }).length;

test('a message to the clinician stays when she writes, the chat is left and the app is closed', async () => {
  await renderRoute(Routes.AppChat, { chatId });
  fireEvent.changeText(await screen.findByTestId('text_input_footer', {}, SLOW), 'My left cheek');
  await writes('One moment, please.');
  await take(holds('My left cheek'), back, open, holds('My left cheek'), back);
  endSession();
  await take(open, holds('My left cheek'));
  expect(posted()).toEqual([]);
});

test.each(['the mark beside it', 'the next message'])(
  'whoever writes on while a message fails keeps the text box, and %s sends it again',
  async (way) => {
    const field = () => screen.findByTestId('text_input_footer', {}, SLOW);
    const types = async (text: string) => fireEvent.changeText(await field(), text);
    const texts = () => posted().map(({ data }) => Object(data).text);
    await renderRoute(Routes.AppChat, { chatId });
    const reconnect = backend.fail('/main/api/v2/chats/*', 'offline');
    const failsLate = backend.hold('/main/api/v2/chats/*');
    await types('My left cheek');
    await take(tap('submit_input_footer'));
    const written = await field();
    await types('It itches');
    await failsLate();
    expect(screen.getByDisplayValue('It itches')).toBe(written);
    expect(screen.getByText('End visit')).toBeOnTheScreen();
    const mark = await screen.findByLabelText(NOT_SENT);
    reconnect();
    if (way === 'the mark beside it') {
      await press(mark);
      expect(texts()).toEqual(['My left cheek']);
    }
    await take(tap('submit_input_footer'));
    await waitFor(() => expect(texts()).toEqual(['My left cheek', 'It itches']), SLOW);
    await settle();
    expect(screen.queryByLabelText(NOT_SENT)).toBeNull();
  },
);

test('what is ticked stays while the clinician writes', async () => {
  await renderRoute(Routes.AppChat, { chatId });
  await backend.control(`POST /chats/${chatId}/messages`, { messages: [severalChoices] });
  await take('Ice', 'Tea');
  await writes('One moment, please.');
  await find('One moment, please.');
  expect(ticked()).toBe(2);
});

test.each<[string, Question, enter: Step[], openAgain: Step[]]>([
  ['a choice of several', severalChoices, ['Ice', 'Tea'], [() => find('Ice')]],
  ['the popup of symptoms', pictures, ['Tap to respond', tap('item_touchable.Rash'), back], ['Tap to respond']],
  ['the body map', bodyMap, ['Choose the areas', 'Lower back', back], ['Choose the areas']],
  ['a field', typed, [enters('In your own words', 'It itches')], [() => screen.findByLabelText('In your own words')]],
])(
  '%s begins anew when it is come back to, and the device keeps nothing of it',
  async (...[, asked, enter, openAgain]) => {
    await ask(asked);
    const items = new Map(fakeKeyValueStore.items);
    const { chatId } = topParams();
    await take(...enter, back);
    await settle(() => NavService.navigate(Routes.AppChat, { chatId }));
    await take(...openAgain);
    expect([ticked(), screen.queryByDisplayValue('It itches')]).toEqual([0, null]);
    expect(fakeKeyValueStore.items).toEqual(items);
  },
);

test('an editor stays open until the member leaves it, though the chat is loaded anew or the visit ends', async () => {
  await renderRoute(Routes.AppChat, { chatId });
  await sends('profile-review');
  await take('Occupation', enters('Occupation', 'Baker'));
  await writes('Take your time.');
  await backend.control(`POST /clinician/${chatId}/end`);
  await take(holds('Baker'), 'Done');
  await find('Baker');
});

test('a review shows what the profile holds, also when that was changed elsewhere', async () => {
  await renderRoute(Routes.AppChat, { chatId });
  await sends('profile-review');
  await find('Occupation');
  await settle(() => NavService.navigate(Routes.ManageProfiles));
  const answer = { question_id: 'occupation', values: ['Baker'], invalidate_previous: true };
  await api.sendBatchObservations([answer], '');
  await back();
  await find('Baker');
});

test('a questionnaire that was closed half way stays closed while the member writes, and goes on where it was', async () => {
  await renderRoute(Routes.AppChat, { chatId });
  await sends('questionnaire-side-effects');
  await take('Yes', () => find('Nausea'), backKey);
  await take(
    async () => fireEvent.changeText(screen.getByTestId('text_input_footer'), 'Back in a minute'),
    tap('submit_input_footer'),
  );
  await waitFor(() => expect(posted()).toHaveLength(1), SLOW);
  await settle();
  await back();
  await open();
  await find('Back in a minute');
  await take(tap('tap_to_respond'), () => find('Nausea'));
});

test('a questionnaire that the chat finds among what is stored doesn’t open a second time', async () => {
  const searches = () => settle(() => fakeLiveChannel.report('PNConnectedCategory'));
  const isOpen = () => NavService.getCurrentRouteName() === Routes.Questionnaire;
  await renderRoute(Routes.AppChat, { chatId });
  await sends('questionnaire-side-effects');
  await take('Yes', () => find('Nausea'), searches, backKey);
  expect(isOpen()).toBe(false);
  await take(tap('tap_to_respond'), 'None of these', () => find('Thank you, I have your answers.*'), searches);
  expect([isOpen(), posted().length]).toEqual([false, 3]);
});
