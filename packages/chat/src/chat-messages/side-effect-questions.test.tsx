import { waitFor } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { fakeLocation } from '#/platform/src/location/fake';
import { fakePushNotifications, pushNotifications } from '#/platform/src/push-notifications/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import {
  ask,
  backKey,
  find,
  ownBubble,
  posted,
  type Question,
  type Step,
  take,
  tap,
  theAnswer,
} from '../test/ask-question';

beforeEach(() => logIn('ana'));
afterEach(() => jest.restoreAllMocks());

const question = (subtype: string, data = {}): Question => ({ type: 'question', subtype, data });
const query = (subtype?: string): Question => ({ type: 'client_query', subtype });

const yesNo = question('yes-no-popup', {
  options: [{ prompt: 'May we call?' }, { display: { type: 'appString', value: 'common.close' } }],
});
const disclaimer = question('disclaimer', { isInfoDisclaimer: true, body: 'No diagnosis', submit_title: 'I see' });
const consent = question('consent', { submitTitle: 'I agree', options: [{ key: 'care', text: 'Video visits' }] });
const earPopup: Question = {
  type: 'popup',
  subtype: 'peds_ear_infection',
  data: { texts: { title: 'Ears', cta: 'Go on', secondary_button: 'Leave' } },
};
const agreed = { agreements: ['care'], display: 'Accepted' };
const backFrom = (text: string): Step[] => [() => find(text), backKey];
const OPEN_AGAIN = tap('tap_to_respond');

test.each<[string, Question, Step[], string, object, string?]>([
  ['yes in a popup', yesNo, ['Yes'], 'answer', { value: true }, 'Yes'],
  [
    'no in a popup, which the back key does not close',
    yesNo,
    [...backFrom('Yes'), 'Close'],
    'answer',
    { value: false },
    'No',
  ],
  ['a disclaimer', disclaimer, ['I see'], 'answer', { accepted: true }],
  [
    'a disclaimer that was closed first',
    disclaimer,
    [...backFrom('I see'), OPEN_AGAIN, 'I see'],
    'answer',
    { accepted: true },
  ],
  ['a consent', consent, ['I agree', 'Video visits', 'I agree'], 'answer', agreed, 'Accepted'],
  [
    'a consent that was closed first',
    consent,
    [...backFrom('I agree'), OPEN_AGAIN, 'Video visits', 'I agree'],
    'answer',
    agreed,
    'Accepted',
  ],
  ['the page on ear infections', earPopup, ['Go on'], 'popup', { consent: true }],
])('%s is posted', async (...[, asked, steps, type, data, bubble]) => {
  await ask(asked);
  await take(...steps);
  const sent = await theAnswer();
  expect([sent.type, sent.data, ownBubble()]).toEqual([type, data, bubble]);
  expect(NavService.getCurrentRouteName()).toBe(Routes.AppChat);
});

test.each<[string, Step[]]>([
  ['its second button', ['Leave']],
  ['its cross', [tap('close_popup')]],
  ['the back key', backFrom('Leave')],
])('leaving the page on ear infections by %s leads home without an answer', async (_, steps) => {
  await ask(earPopup);
  await take(...steps);
  await waitFor(() => expect(NavService.getCurrentRouteName()).toBe(Routes.HomeTab));
  expect(posted()).toEqual([]);
});

describe('the app answers by itself', () => {
  const notifications = (notificationState: unknown) => ({ notificationState, support_yes_no_popup: true });
  const blocked = () => Object.assign(fakePushNotifications, { permission: 'blocked' });
  const failing = (method: 'checkPermission' | 'requestPermission') => () =>
    jest.spyOn(pushNotifications, method).mockRejectedValue(new Error('No service'));
  const untouched = () => {};
  const OK = { value: 'ok' };

  test.each<[string, Question, () => unknown, string, unknown, [notifications: number, location: number]]>([
    ['a query without a subtype', query(), untouched, 'client_query_answer', notifications('undetermined'), [0, 0]],
    ['blocked notifications', query('notification'), blocked, 'client_query_answer', notifications('denied'), [0, 0]],
    [
      'an unreadable permission',
      query('notification'),
      failing('checkPermission'),
      'client_query_answer',
      notifications(null),
      [0, 0],
    ],
    ['the location’s permission', query('location'), untouched, 'answer', { locationState: 'undetermined' }, [0, 0]],
    ['a pause', query('init_timeout_for_answer'), untouched, 'answer', undefined, [0, 0]],
    ['the prompt for the location', question('system-location'), untouched, 'answer', OK, [0, 1]],
    ['a refused prompt for notifications', question('system-notification'), blocked, 'answer', OK, [1, 0]],
    ['a failed prompt', question('system-notification'), failing('requestPermission'), 'answer', OK, [0, 0]],
    ['a yes-no popup without options', question('yes-no-popup'), untouched, 'answer', OK, [1, 0]],
  ])('%s', async (_, asked, arrange, type, data, prompts) => {
    arrange();
    await ask(asked);
    const sent = await theAnswer();
    expect([sent.type, sent.data, ownBubble()]).toEqual([type, data, undefined]);
    expect([fakePushNotifications.requests, fakeLocation.requests]).toEqual(prompts);
  });
});

test.each([
  query('zelk5c_hidden_message'),
  query('open_zelkmd'),
  query('teleport'),
  question('teleport'),
  question('multi-choice'),
  { type: 'popup', subtype: 'teleport' },
])('$type $subtype gets no answer, and the chat goes on', async (asked) => {
  // Only an urgent side effect runs with messages behind it.
  await ask([{ ...asked, priority: 'high' }, question('yes-no')]);
  await take('Yes');
  expect((await theAnswer()).data).toMatchObject({ value: true });
});
