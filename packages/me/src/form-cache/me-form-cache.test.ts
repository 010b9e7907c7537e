import { api } from '#/drelmpy-http-api-client/src/api';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeNetwork } from '#/platform/src/network/fake';
import { appStore, logIn, logOut, reportedErrors, trackedEvents } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { settle } from '#/testing/src/settle';
import { memberProvider } from '#/utils/src/members/member-provider';
import { healthRecords } from '../../../../local-backend/src/profile/health-records';
import { questionsOf } from '../profile-utils/read-group';
import { readProfile, saveAnswer } from './flush-me-cache';
import { getValue } from './me-form-cache';
import { addQuestions, clearMeState, flush, setLocalValue } from './me-form-cache-actions';

const { dispatch } = appStore;
const getCache = () => appStore.getState().meFormCache;

const OWN = 'POST /main/api/v2/me/observations';
const SAVED = 'POST /main/api/v2/members/*/me/observations';

function edit(memberId: string, questionId: string, value: unknown): void {
  dispatch(setLocalValue({ memberId, questionId, answer: { value, invalidate_previous: true }, object: questionId }));
}

const flushNow = () => settle(() => void dispatch(flush()));

/** As the history wizard does. */
const save = (questionId: string, ...values: unknown[]) =>
  saveAnswer({ question_id: questionId, values, invalidate_previous: true }, 'ana-member');

const stored = (memberId: string, questionId: string) =>
  healthRecords
    .get(memberId)
    .profile.items[0]?.items.flatMap((item) =>
      item.type === 'question' && item.id === questionId ? [item.value] : [],
    )[0];

beforeEach(() => logIn('ana'));
afterEach(() => void jest.useRealTimers());

test('a burst of edits goes out as one request a second after the last, with the latest answers', async () => {
  jest.useFakeTimers();
  edit('', 'occupation', 'Cook');
  edit('', 'occupation', 'Chéf, 2.5 days');
  edit('', 'smoking', 'never');
  await jest.advanceTimersByTimeAsync(999);
  expect(backend.requests(OWN)).toEqual([]);
  await jest.advanceTimersByTimeAsync(1);
  await settle();
  expect(backend.requests(OWN)).toHaveLength(1);
  expect([stored('ana-member', 'occupation'), getCache().pending]).toEqual(['Chéf, 2.5 days', []]);
  expect(trackedEvents().map(({ target }) => target)).toContain('update_smoking');
});

test('answers for two members within a second each land in their own record', async () => {
  edit('leo', 'occupation', 'Pupil');
  dispatch(clearMeState('leo'));
  edit('', 'occupation', 'Cook');
  expect(getValue(getCache(), 'maya', 'occupation')).toBeUndefined();
  await flushNow();
  expect([stored('leo', 'occupation'), stored('ana-member', 'occupation')]).toEqual(['Pupil', 'Cook']);
});

test('the account holder’s newest answer counts, whether it was given in the profile or in a chat', async () => {
  await memberProvider.fetchMembers();
  edit('ana-member', 'smoking', 'never');
  edit('', 'occupation', 'Cook');
  expect(getValue(getCache(), 'ana-member', 'occupation')).toBe('Cook');
  edit('ana-member', 'occupation', 'Baker');
  await flushNow();
  expect(stored('ana-member', 'occupation')).toBe('Baker');
});

test('an edit during a request is not confirmed by it, and waits for it', async () => {
  const release = backend.hold(OWN, { times: 1 });
  edit('', 'occupation', 'Cook');
  await flushNow();
  edit('', 'occupation', 'Baker');
  await flushNow();
  expect(backend.requests(OWN)).toHaveLength(1);
  await release();
  expect([backend.requests(OWN).length, stored('ana-member', 'occupation')]).toEqual([2, 'Baker']);
});

test.each(['before it', 'meanwhile', 'and saved meanwhile'])(
  'a profile that is read holds what was answered %s, also where the backend didn’t',
  async (time) => {
    backend.fail(OWN, 503, { times: time === 'and saved meanwhile' ? 0 : Infinity });
    if (time === 'before it') edit('', 'smoking', 'never');
    const release = backend.hold('GET /main');
    const reading = readProfile('ana-member', () => api.getMedicalHistoryData('me', 'ana-member'));
    await settle();
    if (time !== 'before it') edit('', 'smoking', 'never');
    await flushNow();
    await release();
    const questions = (await reading).items.flatMap(questionsOf);
    expect(questions).toContainEqual(expect.objectContaining({ id: 'smoking', value: 'never' }));
  },
);

test('a profile whose screen has closed leaves nothing here', async () => {
  await save('smoking', 'formerly');
  let isShown = true;
  const read = () =>
    readProfile(
      'ana-member',
      () => api.getMe2('me', 'ana-member'),
      () => isShown,
    );
  await read();
  expect(getValue(getCache(), '', 'smoking')).toBe('formerly');
  dispatch(clearMeState('ana-member'));
  isShown = false;
  await read();
  expect(getValue(getCache(), '', 'smoking')).toBeUndefined();
});

test('an answer that waits or is on its way replaces none that was saved since', async () => {
  backend.fail(OWN, 503, { times: 1 });
  edit('', 'smoking', 'never');
  await flushNow();
  await save('smoking', 'formerly');
  await flushNow();
  expect(stored('ana-member', 'smoking')).toBe('formerly');

  const release = backend.hold(OWN);
  edit('', 'smoking', 'now');
  await flushNow();
  const saving = save('smoking', 'never');
  await settle();
  expect(backend.requests(SAVED)).toHaveLength(1);
  await release();
  await saving;
  expect([stored('ana-member', 'smoking'), getCache().pending]).toEqual(['never', []]);
});

test('a save doesn’t wait for a slow one of other answers', async () => {
  const release = backend.hold(OWN);
  edit('', 'occupation', 'Cook');
  await flushNow();
  await save('smoking', 'never');
  expect(stored('ana-member', 'smoking')).toBe('never');
  await release();
});

test('an answer given offline is sent once there is a connection', async () => {
  backend.fail(OWN, 'offline', { times: 1 });
  edit('', 'occupation', 'Cook');
  await flushNow();
  await settle(() => fakeNetwork.change(true));
  expect(stored('ana-member', 'occupation')).toBe('Cook');
});

test('an answer given offline outlasts its screen, and stays out of the log', async () => {
  backend.fail(OWN, 'offline', { times: 1 });
  edit('', 'occupation', 'Cook');
  await flushNow();
  dispatch(clearMeState(''));
  expect(JSON.stringify(reportedErrors())).toMatch(/^(?!.*Cook).*error flushing/);
  await flushNow();
  expect(stored('ana-member', 'occupation')).toBe('Cook');
});

test('a refused answer is dropped and said to be, and the others get through', async () => {
  dispatch(addQuestions('', [{ id: 'gone', value: 'before' }]));
  edit('', 'gone', 'after');
  edit('', 'occupation', 'Cook');
  await flushNow();
  expect([stored('ana-member', 'occupation'), getValue(getCache(), '', 'gone')]).toEqual(['Cook', 'before']);
  expect([getCache().pending, fakeAlerts.open.length]).toEqual([[], 1]);
});

test.each([
  ['', undefined, 'New'],
  ['', 'ana', 'New'],
  ['leo', undefined, 'Ana Rivera'],
  ['leo', 'leo', 'Ana Rivera'],
])('after answers for "%s", a user record with the id %s leaves the name %s', async (memberId, _id, name) => {
  backend.fail('POST /main', 200, { body: { user: { _id, name: 'New', profile: { gender: 'female' } } } });
  edit(memberId, 'occupation', 'Cook');
  await flushNow();
  expect(appStore.getState().user.name).toBe(name);
});

test('a refused answer leaves the stored one, also where the profile was read while it waited', async () => {
  await save('smoking', 'formerly');
  backend.fail(OWN, 503, { times: 1 });
  edit('', 'smoking', 'never');
  await readProfile(
    'ana-member',
    () => api.getMe2('me', 'ana-member'),
    () => true,
  );
  backend.fail(OWN, 400);
  await flushNow();
  expect(getValue(getCache(), '', 'smoking')).toBe('formerly');
});

test('after a logout nothing more of that user is sent', async () => {
  const release = backend.hold('POST /main/api/v2/members');
  edit('leo', 'occupation', 'Pupil');
  edit('', 'occupation', 'Cook');
  await flushNow();
  await logOut();
  await logIn('ben');
  await release();
  expect(backend.requests(OWN)).toEqual([]);
});
