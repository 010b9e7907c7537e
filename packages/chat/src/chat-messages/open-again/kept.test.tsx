import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { endSession } from '#/utils/src/async/session-scope';
import { backKey, find, posted, type Question, type Step, take, tap } from '../../test/ask-question';

const SLOW = { timeout: 10_000 };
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
  fakeFeatureFlagClient.flags = { 'enable-allergies-search-common-results': true };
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
const asks = (question: Question) => () => backend.control(`POST /chats/${chatId}/messages`, { messages: [question] });
const prescription: Question = {
  type: 'question',
  subtype: 'button',
  data: {
    options: [
      {
        value: 'go',
        display: 'Enter the details',
        valueHandler: { type: 'value-override-wizard', data: { subtype: 'prescription-info-screen' } },
      },
    ],
  },
};
const atRest = () =>
  waitFor(() => expect(screen.getByTestId('questionnaire.question')).toHaveProp('pointerEvents', 'auto'), SLOW);
const isTicked = async () =>
  waitFor(() => expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(1), SLOW);

const fields: Record<string, { asks?: () => Promise<unknown>; enter: Step[]; stillThere: Step[] }> = {
  'the text box': {
    enter: [async () => fireEvent.changeText(screen.getByTestId('text_input_footer'), 'My left cheek')],
    stillThere: [holds('My left cheek')],
  },
  'a choice of several': {
    asks: asks(severalChoices),
    enter: ['Ice', 'Tea'],
    stillThere: [() => waitFor(() => expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(2))],
  },
  'the popup of symptoms': {
    asks: asks(pictures),
    enter: ['Tap to respond', tap('item_touchable.Rash'), back],
    stillThere: ['Tap to respond', isTicked, back],
  },
  'the body map': {
    asks: asks(bodyMap),
    enter: ['Choose the areas', 'Lower back', back],
    stillThere: ['Choose the areas', isTicked, back],
  },
  'the medical history': {
    asks: () => sends('allergy-check'),
    enter: [() => find('Allergies'), settle, 'Add', 'Iodine', 'Save'],
    stillThere: [() => find('Iodine'), () => find('I’m done')],
  },
  'a form that a question opens': {
    asks: asks(prescription),
    enter: [
      'Enter the details',
      enters('Pharmacy phone', '6175550123'),
      enters('Prescriber’s name', 'Ruth Lindqvist'),
      backKey,
    ],
    stillThere: ['Enter the details', holds('Ruth Lindqvist'), holds(/0123$/), backKey],
  },
  'a page of the account wizard': {
    asks: () => sends('account-wizard'),
    enter: ['Go on', () => screen.findByDisplayValue('Ana', {}, SLOW), enters('Legal first name', 'Anabel'), backKey],
    stillThere: ['Go on', holds('Anabel'), backKey],
  },
  'a phone number': {
    asks: () => sends('account-identity-phone'),
    enter: ['Go on', enters('Phone number', '6175550177'), backKey],
    stillThere: ['Go on', holds(/0177$/), backKey],
  },
  'an e-mail address': {
    asks: () => sends('account-identity-email'),
    enter: ['Go on', enters('Email address', 'ana@new.example'), backKey],
    stillThere: ['Go on', holds('ana@new.example'), backKey],
  },
  'a questionnaire': {
    asks: () => sends('questionnaire-side-effects'),
    enter: ['Yes', () => find('Nausea'), atRest, 'Nausea', isTicked, backKey],
    stillThere: [async () => screen.queryByText('Nausea') ?? tap('tap_to_respond')(), isTicked, backKey],
  },
  'a blood-pressure form': {
    asks: () => sends('blood-pressure'),
    enter: [enters('Upper number (mmHg)', '128'), back],
    // It opens by itself when the chat is, but only once while the app runs.
    stillThere: [
      async () => screen.queryByLabelText('Upper number (mmHg)') ?? tap('tap_to_respond')(),
      holds('128'),
      back,
    ],
  },
};

test.each(Object.entries(fields))(
  'what was entered in %s stays when the clinician writes, the chat is left and the app is closed',
  async (_, { asks, enter, stillThere }) => {
    await renderRoute(Routes.AppChat, { chatId });
    await screen.findByTestId('text_input_footer', {}, SLOW);
    await asks?.();
    await take(...enter);
    const sent = posted();
    await writes('One moment, please.');
    await take(...stillThere);

    await back();
    await open();
    await take(...stillThere);

    await back();
    endSession();
    await open();
    await take(...stillThere);
    expect(posted()).toEqual(sent);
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
