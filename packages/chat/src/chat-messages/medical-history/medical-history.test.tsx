import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import type { SectionsData } from '#/wire/src/messages/medical-history';
import { healthRecords, removeEntry } from '../../../../../local-backend/src/profile/health-records';
import { ask, backKey, find, posted, take, theAnswer } from '../../test/ask-question';

const HISTORY = '/medical-chat/v2/medical-history/*';
const UNIFIED = { is_unified: true };

const review = (sections: string[], sectionsData?: SectionsData) => ({
  type: 'medical_history',
  case_id: 'case-1',
  data: { sections, sectionsData },
});
const value = { code: 7, display: 'Ex-smoker' };
const question = { buttons: [{ id: '7', label: 'I used to', value }], meta: { key: 'tobacco' } };
const tobacco = { title: 'Tobacco', actionTitle: 'Choose', missingLabel: 'Not answered', question };

const saves = () => backend.requests(`POST ${HISTORY}`).map(({ body }) => body);
const button = (name: string) => screen.getByRole('button', { name });

beforeEach(async () => {
  await logIn('ana');
  for (const patient of ['ana-member', 'leo']) removeEntry(healthRecords.get(patient), 'allergies-seeded');
  fakeFeatureFlagClient.flags = { 'enable-allergies-search-common-results': true };
});

test('a common item is saved under its name, also when the search is closed; a double tap saves once', async () => {
  await ask([review(['allergies']), review(['allergies'])]);
  expect(backend.requests(`GET ${HISTORY}`)).toHaveLength(1);
  await take('Add', 'Iodine', 'Seafood', backKey);
  await press(screen.getAllByRole('button', { name: 'Remove, Seafood' })[0]!);
  const done = await find('I’m done');
  await settle(() => {
    fireEvent.press(done);
    fireEvent.press(done);
  });

  expect((await theAnswer()).data).toEqual({ changes: { allergies: { added: 1 } } });
  expect(saves()).toEqual([{ allergies: [{ code: '243998', display: 'Iodine' }] }]);
  expect(screen.getAllByText('Iodine')).toHaveLength(2);
  expect(screen.queryByText('Remove')).toBeNull();
});

test('the history is that of the chat’s patient, not of the active member', async () => {
  const chat = { owner: 'ana', memberId: 'leo', messages: [review(['allergies'])] };
  const { id } = await backend.control<{ id: string }>('POST /chats', chat);
  await renderRoute(Routes.AppChat, { chatId: id });
  await take(() => find('Allergies'), settle, 'I don’t have any');
  await theAnswer();
  expect(backend.requests(HISTORY).map(({ method, path }) => `${method} ${path.split('/').at(-1)}`)).toEqual([
    'GET leo',
    'POST leo',
  ]);
});

test('a history that did not load offers nothing but another try', async () => {
  backend.fail(`GET ${HISTORY}`, 'offline', { times: 1 });
  await ask(review(['allergies']));
  await find('Try again');
  expect(screen.queryByText(/^I don’t have any$|No known allergies|^Add$/)).toBeNull();
  await take('Try again', 'I don’t have any');
  expect((await theAnswer()).data).toEqual({ changes: { allergies: { added: 0 } } });
  await find('No known allergies');
});

test.each([undefined, {}])(
  'a failed save says so, keeps the items and answers nothing; one with the reply %j is a save',
  async (body) => {
    await ask(review(['allergies']));
    backend.fail(`POST ${HISTORY}`, 500, { times: 1 });
    await take('Add', 'Iodine', 'Save', 'I’m done');
    await find('We couldn’t save this.*');
    expect(posted()).toEqual([]);

    backend.fail(`POST ${HISTORY}`, 200, { times: 1, body });
    await take('I’m done');
    expect((await theAnswer()).data).toEqual({ changes: { allergies: { added: 1 } } });
    await find('Iodine');
  },
);

test('a review stays open when the chat goes on, and what was not saved when the visit ends still can be', async () => {
  const chatId = 'chat-clinician-active';
  const send = (message: object) => backend.control(`POST /chats/${chatId}/messages`, { messages: [message] });
  await send(review(['allergies']));
  await renderRoute(Routes.AppChat, { chatId });
  await take(() => find('Allergies'), settle, 'Add', 'Iodine', 'Save');
  expect(screen.queryByText(/not been saved/)).toBeNull();
  await send({ type: 'text', data: { text: 'Are you still there?' } });
  await find('I’m done');
  await backend.control(`POST /clinician/${chatId}/end`);
  await find('Some of these entries have not been saved.');
  expect([screen.queryByText('I’m done'), saves()]).toEqual([null, []]);
  await take('Save them');
  await waitFor(() => expect(screen.queryByText(/not been saved/)).toBeNull());
  expect([saves(), posted()]).toEqual([[{ allergies: [{ code: '243998', display: 'Iodine' }] }], []]);
});

test('an answer about substance use that was given during another save can still be saved when the visit ends', async () => {
  const chatId = 'chat-clinician-active';
  const messages = [review(['allergies']), review(['procedures', 'observations'], { observations: { tobacco } })];
  await backend.control(`POST /chats/${chatId}/messages`, { messages });
  await renderRoute(Routes.AppChat, { chatId });
  const release = backend.hold(`POST ${HISTORY}`);
  await take(() => find('Allergies'), settle, 'I don’t have any', 'Choose', 'I used to');
  await release();
  await backend.control(`POST /clinician/${chatId}/end`);
  await take('Save them');
  await waitFor(() => expect(screen.queryByText(/not been saved/)).toBeNull());
  expect(saves()).toMatchObject([{ allergies: [{}] }, { observations: [{ key: 'tobacco' }] }]);
});

test('saving one section leaves what was entered in another', async () => {
  await ask([review(['allergies']), review(['procedures'])]);
  await take('Add', 'Iodine', 'Save', 'I haven’t had any');
  await theAnswer();
  await find('Iodine');
});

test('a save that ends after the chat was left has answered the chat', async () => {
  await ask(review(['allergies']));
  const release = backend.hold(`POST ${HISTORY}`);
  await take('I don’t have any', backKey);
  await release();
  expect((await theAnswer()).data).toEqual({ changes: { allergies: { added: 0 } } });
});

test('of several cards the empty ones are marked, and only the button below them saves', async () => {
  await ask(review(['allergies', 'procedures', 'vaccines']));
  await find('Not supported section vaccines');
  expect(screen.getAllByText('MISSING INFO')).toHaveLength(2);
  await take('I haven’t had any');
  expect(screen.getAllByText('MISSING INFO')).toHaveLength(1);
  expect(saves()).toEqual([]);
  await take('Confirm');
  await theAnswer();
  expect(saves()).toMatchObject([{ allergies: [], procedures: [{ code: 'no-known-procedures' }] }]);
});

test('a single unified section can be saved, and a look at the search keeps its "None"', async () => {
  await ask(review(['allergies'], UNIFIED));
  await find('None');
  expect(button('Save & Continue')).toBeDisabled();
  await take(
    'None',
    () => press(button('Edit, Allergies')),
    () => find('Iodine'),
    backKey,
    'Save & Continue',
  );
  await theAnswer();
  expect(saves()).toMatchObject([{ allergies: [{ code: 'no-known-allergies' }] }]);
});

test('the unified form goes on once substance use is answered too', async () => {
  await ask(review(['allergies', 'observations'], { ...UNIFIED, observations: { tobacco } }));
  await take('None');
  expect(button('Save & Continue')).toBeDisabled();
  await take('Choose', 'I used to');
  expect(screen.queryByText('Not answered')).toBeNull();
  await take('Save & Continue');
  await theAnswer();
  expect(saves()).toMatchObject([{ observations: [{ key: 'tobacco', value }] }]);
  await find('I used to');
});
