import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { getCareTeamPics, getChatsAndFollowups, getChatsV2 } from './get-chats';

beforeEach(() => logIn('ana'));

test('appointments are fetched only when they are asked for', async () => {
  const migraine = async (withAppointments: boolean) =>
    (await getChatsV2(withAppointments)).find(({ title }) => title === 'Migraine');
  expect(await migraine(true)).toMatchObject({ appointments: [{ status: 'booked' }] });
  backend.fail('/patient');
  expect(await migraine(false)).toMatchObject({ appointments: [] });
});

test('without the patient service there is no partial list, and no photos', async () => {
  fakeFeatureFlagClient.set('show-followups-on-chats-tab', true);
  backend.fail('/patient', 400);
  await expect(getChatsAndFollowups()).rejects.toThrow();
  expect(await getCareTeamPics()).toEqual([]);
});
