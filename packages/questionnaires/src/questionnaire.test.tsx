import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ask, backKey, find, posted, take, tap, theAnswer } from '#/chat/src/test/ask-question';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens } from '#/navigation/src/test/render-app';
import { fakeCamera } from '#/platform/src/camera/fake';
import { fakeFiles } from '#/platform/src/files/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { renderRoute, renderScreen, TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import type { QuestionnaireQuestion } from '#/wire/src/questionnaires';
import { runQuestionnaire } from './run-questionnaire';

const CHAT = 'chat-new';
const INIT = 'POST /main/api/v2/questionnaires/init';
const ANSWER = 'POST /main/api/v2/questionnaires/questions';
const FAILED = 'That didn’t work';
const TAKEN = 'Have you taken your medicine every day\\?';
const NOTICED = 'Have you noticed any of these\\?';
const BURDEN = 'How much does it bother you\\?';
const SLOW = { timeout: 5000 };
const EVEN_COVERED = { includeHiddenElements: true };

beforeEach(() => logIn('ana'));

const sent = () => backend.requests(ANSWER).map(({ body }) => Object(body).answer);
const close = tap('questionnaire.close');
const isChosen = (name: string) => screen.queryByRole('radio', { name, checked: true }) !== null;

/** The question is there and has come to rest. */
const at = (question: string) => async () => {
  await find(question);
  await waitFor(() => expect(screen.getByTestId('questionnaire.question')).toHaveProp('pointerEvents', 'auto'), SLOW);
};

async function run(type: string, messageId?: string, chatId = CHAT) {
  const ended = jest.fn();
  await settle(() => runQuestionnaire(chatId, type, true, messageId).then(ended));
  await screen.findByTestId('questionnaire.close', EVEN_COVERED, SLOW);
  await settle();
  return ended;
}

describe('over the questionnaire routes', () => {
  beforeEach(() => renderScreen(null));

  test('one that was left resumes, goes back to what was answered, follows the new branch and ends once', async () => {
    const left = await run('side_effects', 'widget');
    await take(at(TAKEN), 'No', at(NOTICED), 'Headache', 'Nausea', 'Next', at(BURDEN), backKey);
    expect([left.mock.calls, openScreens()]).toEqual([[[null]], [TEST_ROUTE]]);

    const ended = await run('side_effects', 'widget');
    await take(at(BURDEN), 'Previous', at(NOTICED));
    expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(2);
    await take('Previous', at(TAKEN));
    expect([isChosen('Yes'), isChosen('No'), screen.queryByText('Previous')]).toEqual([false, true, null]);
    await take('Yes', at(NOTICED), 'None of these');
    expect(sent()).toEqual([false, ['headache', 'nausea'], true, ['none']]);
    expect([ended.mock.calls, openScreens()]).toEqual([[[expect.stringContaining('response')]], [TEST_ROUTE]]);

    const usedUp = await run('side_effects', 'widget');
    await find('Already answered');
    expect(usedUp).not.toHaveBeenCalled();
    await take('Close');
    expect([usedUp.mock.calls, openScreens()]).toEqual([[['widget']], [TEST_ROUTE]]);
  });

  test.each([INIT, '/main/api/v2/questionnaires'])('a start that fails (%s) is no completion', async (operation) => {
    backend.fail(operation, 500);
    const ended = await run('side_effects', 'widget');
    expect(openScreens()).toEqual([TEST_ROUTE, Routes.Questionnaire, Routes.PopupModal]);
    await take('Close');
    expect([ended.mock.calls, openScreens()]).toEqual([[[null]], [TEST_ROUTE]]);
  });

  test('a second tap answers neither this question nor the next', async () => {
    await run('side_effects');
    const [yes, no] = [await find('Yes'), await find('No')];
    await settle(() => [fireEvent.press(yes), fireEvent.press(no)]);
    await settle(() => screen.queryAllByText('No').map((fading) => fireEvent.press(fading)));
    await take(at(NOTICED), 'Previous', at(TAKEN));
    expect([sent(), isChosen('Yes')]).toEqual([[true], true]);
  });

  test.each(['offline', 'reply lost'] as const)('a failed answer (%s) keeps what was typed', async (failure) => {
    await run('bh_reassessment');
    await take('Yes', at('What have you noticed\\?'));
    await settle(() => fireEvent.changeText(screen.getByPlaceholderText('Add a comment here'), 'Náusea, 2.5 mg'));
    backend.fail(ANSWER, failure, { times: 1 });
    await take('Continue', () => find(FAILED), 'Close');
    expect(screen.getByDisplayValue('Náusea, 2.5 mg')).toBeOnTheScreen();
    await take('Continue', at('found no joy.*'));
    expect(sent().at(-1)).toBe('Náusea, 2.5 mg');
  });

  test('what was typed and not yet sent is there again after a look at the question before', async () => {
    await run('bh_reassessment');
    await take('Yes', at('What have you noticed\\?'));
    await settle(() => fireEvent.changeText(screen.getByPlaceholderText('Add a comment here'), 'Náusea'));
    await take('Previous', at('Before you get a medicine.*'), 'Yes', at('What have you noticed\\?'));
    expect(screen.getByDisplayValue('Náusea')).toBeOnTheScreen();
  });

  test('a blood pressure whose answer failed is answered again without a second reading', async () => {
    await run('ed_assessment');
    await take(at('Do you get chest pain.*'), 'No', at('Before you get a medicine.*'), 'No', at('Save and close'));
    fireEvent.changeText(screen.getByLabelText('Systolic (mmHg)'), '128');
    fireEvent.changeText(screen.getByLabelText('Diastolic (mmHg)'), '82');
    await take('Previous', at('Before you get a medicine.*'), 'No', at('Save and close'));
    backend.fail(ANSWER, 500, { times: 1 });
    await take('Sitting', 'Upper left', 'Save and close', () => find(FAILED), 'Close');
    await take('Continue', at('Thank you. That is all we need.*'), 'Previous', at('Saved!'), 'Add');
    fireEvent.changeText(await screen.findByLabelText('Systolic (mmHg)'), '1');
    await take('Previous', at('Before you get a medicine.*'), 'No', at('Saved!'));
    await take('Continue', at('Thank you. That is all we need.*'));
    expect(backend.requests('POST /main').filter(({ path }) => path.endsWith('/measurements'))).toHaveLength(1);
  });

  test('a late reply and the history of one run never reach the next, another member’s', async () => {
    const first = await run('side_effects');
    await take('Yes', at(NOTICED));
    const release = backend.hold(ANSWER);
    await take('None of these', close);
    const chat = await backend.control<{ id: string }>('POST /chats', { owner: 'ana', memberId: 'leo' });
    const second = await run('side_effects', undefined, chat.id);
    await take(release, at(TAKEN));
    expect([first.mock.calls, second.mock.calls, isChosen('Yes')]).toEqual([[[null]], [], false]);
    expect(screen.queryByText('Previous')).toBeNull();
  });

  test('a second questionnaire takes the place of the first, and can be left', async () => {
    const first = await run('habits');
    const second = await run('side_effects');
    await take(at(TAKEN), close);
    expect([first.mock.calls, second.mock.calls, openScreens()]).toEqual([[[null]], [[null]], [TEST_ROUTE]]);
  });

  test('the back key closes the help above it, not the questionnaire', async () => {
    await run('side_effects');
    await take('Help', backKey);
    expect(openScreens()).toEqual([TEST_ROUTE, Routes.Questionnaire]);
  });
});

describe('a question', () => {
  const YES_NO = [
    { option_id: 'y', content: 'Yes' },
    { option_id: 'n', content: 'No' },
  ];

  /** Every answer is followed by the same question under a new message id. */
  async function show(question: QuestionnaireQuestion) {
    const submitAnswer = jest.fn(async ({ latestQuestionId }) => ({
      question: { ...question, _id: `${latestQuestionId}+`, content: 'Again' },
      completion: 0.5,
    }));
    const messages = [{ ...question, _id: 'first', content: 'First' }];
    await renderRoute(Routes.Questionnaire, { messages, submitAnswer });
    await screen.findByText(/First/, EVEN_COVERED, SLOW);
    return { submitAnswer, answers: () => submitAnswer.mock.calls.map(([{ data }]) => data) };
  }

  test.each([
    ['popup', ['Got it']],
    ['disclaimer', []],
  ] as const)('whose option has a %s waits for Next', async (type, steps) => {
    const info = { type, content: 'Mind this', button: 'Got it', show_if_answer_in: ['y'] };
    const { answers } = await show({ subtype: 'yes-no', options: YES_NO, info });
    await take('Yes', () => find('Mind this'), ...steps);
    expect(answers()).toEqual([]);
    await take('Next', at('Again'));
    expect([answers(), isChosen('Yes')]).toEqual([[true], false]);
  });

  test('for a search keeps what was chosen after a failed answer', async () => {
    const { submitAnswer } = await show({ subtype: 'search', options: YES_NO });
    const isSearching = () => waitFor(() => expect(NavService.getCurrentRouteName()).toBe(Routes.SearchDialogs));
    submitAnswer.mockRejectedValueOnce(new Error('Offline'));
    await isSearching();
    const field = await screen.findByTestId('search_text_input', {}, SLOW);
    await settle(() => fireEvent.changeText(field, 'No'));
    await take('No', () => find(FAILED), 'Close', 'Next', isSearching);
    expect(submitAnswer.mock.calls).toMatchObject([[{ data: 'n' }], [{ data: 'n' }]]);
  });

  test('that comes with other options than before forgets what it no longer offers', async () => {
    const first = { question_id: 'first', subtype: 'yes-no', options: YES_NO, content: 'First' } as const;
    const second = { question_id: 'second', subtype: 'multi-choice', content: 'Second' } as const;
    const often = { option_id: 'often', content: 'Often' };
    const submitAnswer = jest.fn(async ({ data }) => ({
      question: { ...second, options: data === true ? [often, ...YES_NO] : YES_NO },
      completion: 0.5,
    }));
    const undoAnswer = async () => ({ question: first, completion: 0 });
    await renderRoute(Routes.Questionnaire, { messages: [first], submitAnswer, undoAnswer });
    await take(at('First'), 'Yes', at('Second'), 'Often', 'Yes', 'Previous', at('First'), 'No', at('Second'), 'Next');
    expect(submitAnswer.mock.calls.map(([{ data }]) => data)).toEqual([true, false, ['y']]);
  });

  test.each([
    ['date-picker', 'Mar', { month: 3 }],
    ['year-picker', '1985', { year: 1985 }],
  ] as const)('with a %s keeps what was picked when one looks at it again', async (subtype, picked, answer) => {
    const { answers } = await show({ subtype });
    const look = tap('questionnaire.dropdown');
    await take(look, picked, 'Select', look, 'Select', 'Next', at('Again'));
    expect(answers()).toMatchObject([answer]);
  });

  test('for a photo never answers without one that arrived, and starts afresh for the next', async () => {
    fakeFiles.contents.set(fakeCamera.photo.path, Buffer.from('a photo'));
    const { answers } = await show({ subtype: 'photo' });
    await take('Open the camera', backKey, 'Open the camera', tap('take_picture_button'));
    backend.fail('/main/photos/sign', 500, { times: 1 });
    await take(
      'Continue',
      () => find(FAILED),
      'Close',
      () => find('Skip'),
    );
    expect(answers()).toEqual([]);
    const again = await find('Continue');
    await settle(() => [fireEvent.press(again), fireEvent.press(again)]);
    await take(at('Again'), 'Skip');
    expect(answers()).toEqual([[expect.stringMatching(/^http/)], []]);
    expect(backend.requests('PUT /zelk-uploads')).toHaveLength(1);
  });
});

describe('in a chat', () => {
  const IN_CHAT = [TEST_ROUTE, Routes.AppChat];

  test('a questionnaire that did not start is tried again, and answers its message at the end', async () => {
    backend.fail(INIT, 500, { times: 1 });
    await ask({ type: 'questionnaire', questionnaire_type: 'side_effects' });
    await find('Try again');
    expect(posted()).toEqual([]);
    await take('Try again', at(TAKEN), 'Yes', at(NOTICED), 'None of these');
    expect((await theAnswer()).data).toEqual({ questionnaire_response_id: expect.any(String) });
    expect(openScreens()).toEqual(IN_CHAT);
  });

  test('questions travel as messages, and the chat goes on from the completion', async () => {
    const chatId = 'chat-clinician-active';
    await backend.control(`POST /clinician/${chatId}/send/questionnaire-side-effects`);
    await renderRoute(Routes.AppChat, { chatId });
    await take(at(TAKEN), 'No', at(NOTICED), 'Previous', at(TAKEN), close, tap('tap_to_respond'), at(TAKEN));
    expect(isChosen('No')).toBe(true);
    await take('Yes', at(NOTICED), 'None of these');
    await find('Thank you, I have your answers.*');
    expect(posted().map(({ type, data }) => data ?? type)).toEqual([false, 'undo', true, ['none'], { value: true }]);
    expect(openScreens()).toEqual(IN_CHAT);
  });

  test('a questionnaire that gave way to another one can be opened again', async () => {
    await ask({ type: 'questionnaire', questionnaire_type: 'side_effects' });
    await take(at(TAKEN), () => run('habits'), close);
    expect([openScreens(), posted()]).toEqual([IN_CHAT, []]);
    await take(tap('tap_to_respond'), at(TAKEN));
  });

  test('a treatment plan opens once its reassessment is answered, and not when that is left', async () => {
    const button = { action: { type: 'web_flow', name: 'side_effects' } };
    await ask({ type: 'treatment_plan_widget', data: { symptom_code: 'erectile_dysfunction', button } });
    const navigate = jest.spyOn(NavService, 'navigate');
    const plans = () => navigate.mock.calls.filter(([route]) => route === Routes.TreatmentPlanNavigation);
    await take('Update my answers', at(TAKEN), 'Yes', at(NOTICED), close);
    expect([openScreens(), plans()]).toEqual([IN_CHAT, []]);
    await take('Update my answers', at(NOTICED), 'None of these');
    expect(plans()).toHaveLength(1);
    expect(NavService.getCurrentRouteName()).not.toBe(Routes.Questionnaire);
    navigate.mockRestore();
  });

  test('a completion is answered at once', async () => {
    await ask({ type: 'questionnaire_complete' });
    expect([(await theAnswer()).data, openScreens()]).toEqual([{ value: true }, IN_CHAT]);
  });
});

describe('the results', () => {
  test('are read out, and explained', async () => {
    await renderRoute(Routes.BhResults, { onDone: jest.fn() });
    await screen.findByLabelText('Anxiety: 11 of 21, Moderate', {}, SLOW);
    await settle(() => fireEvent.press(screen.getByLabelText('Depression: More info')));
    await take(() => find('The depression score'), backKey);
    expect(openScreens()).toEqual([TEST_ROUTE, Routes.BhResults]);
  });

  test('that lead to no treatment and to no page go on in the chat', async () => {
    const body = { scores: {}, content: {}, treatmentEligibility: false };
    backend.fail('/main/api/v2/treatment-plans/bh-results', 200, { body });
    const onDone = jest.fn();
    await renderRoute(Routes.BhResults, { onDone });
    await take('Continue');
    expect(onDone).toHaveBeenCalledTimes(1);
  });

  test.each([500, 200])('that come with %i and nothing in them lead home', async (status) => {
    backend.fail('/main/api/v2/treatment-plans/bh-results', status);
    const onDone = jest.fn();
    await renderRoute(Routes.BhResults, { onDone });
    await take(() => find(FAILED), 'Close');
    expect([NavService.getCurrentRouteName(), onDone.mock.calls]).toEqual([Routes.HomeTab, []]);
  });
});
