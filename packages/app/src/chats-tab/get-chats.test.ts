import { api } from '#/drelmpy-http-api-client/src/api';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { IntentType } from '#/wire/src/search';
import { chats } from '../../../../local-backend/src/chats/chat';
import { getCareTeamPics, getChatsAndFollowups, getChatsV2 } from './get-chats';

beforeEach(() => logIn('ana'));

test('appointments are fetched only when they are asked for', async () => {
  const migraine = async (withAppointments: boolean) =>
    (await getChatsV2(withAppointments)).find(({ title }) => title === 'Migraine');
  expect(await migraine(true)).toMatchObject({ appointments: [{ status: 'booked' }] });
  backend.fail('/patient');
  expect(await migraine(false)).toMatchObject({ appointments: [] });
});

test('a member with hundreds of chats finds their visits as well', async () => {
  const one = chats.current.find(({ title }) => title === 'Migraine')!;
  const others = Array.from({ length: 300 }, (_, index) => {
    const id = String(index).padStart(24, '0');
    return { ...one, id, caseId: id };
  });
  chats.current = [...others, one];
  expect((await getChatsV2(true)).at(-1)).toMatchObject({ appointments: [{ status: 'booked' }] });
});

test('without the patient service there is no partial list, and no photos', async () => {
  fakeFeatureFlagClient.set('show-followups-on-chats-tab', true);
  backend.fail('/patient', 400);
  await expect(getChatsAndFollowups()).rejects.toThrow();
  expect(await getCareTeamPics()).toEqual([]);
});

test('a follow-up whose questions have begun is listed once, with the chat that asks them', async () => {
  fakeFeatureFlagClient.set('show-followups-on-chats-tab', true);
  const followUps = async () =>
    (await getChatsAndFollowups())
      .filter(({ appointments }) => appointments.some(({ id }) => id === 'appointment-follow-up'))
      .map(({ _id }) => _id);
  expect(await followUps()).toEqual([undefined]);
  const selected_intents = [{ id: 4, label: 'Lab results', type: IntentType.Intent }];
  const visit = { member_id: 'ana-member', appointment_id: 'appointment-follow-up' };
  const { id } = await api.createCase({ type: 'intake', subject: 'intake', source: 'app', selected_intents, ...visit });
  expect(await followUps()).toEqual([id]);
});
