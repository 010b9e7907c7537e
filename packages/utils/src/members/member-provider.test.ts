import { Hono } from 'hono';
import { autorun } from 'mobx';
import { init } from '#/drelmpy-http-api-client/src/client';
import { Ids } from '#/services/src/ids';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import { endSession } from '#/utils/src/async/session-scope';
import { settleOnce } from '#/utils/src/async/settle-once';
import { configuration } from '#/utils/src/configuration/configuration';
import { initAccountServiceClient } from '#/vadaderovuz/src/accounts-service';
import { serveOnFreePort } from '../../../../local-backend/src/serve-on-free-port';
import { calculateAge } from './calculate-age';
import { forChild } from './for-child';
import { getPedsKeyIfNeeded } from './get-peds-key-if-needed';
import { memberColors } from './member-colors';
import { memberProvider } from './member-provider';

const backend = new Hono();
let answer: () => Response | Promise<Response>;
let identifiers: unknown;
const synced = jest.fn();
backend.get('/api/v2/members', () => answer());
backend.get('/user/7/latest-identifiers', () => Response.json(identifiers));
backend.post('/account/7/dependent-sync', () => {
  synced();
  return new Response();
});

let server: Awaited<ReturnType<typeof serveOnFreePort>>;
beforeAll(async () => {
  server = await serveOnFreePort(backend);
  init({ baseUrl: server.url }, { isBot: false, locale: 'en-US', os: 'ios' });
  initAccountServiceClient({ baseUrl: server.url });
});
afterAll(() => server.close());

const clearCachedIntents = jest.fn();
provideService(Ids.UserProvider, { userId: '7' });
provideService(Ids.Algolia, { clearCachedIntents });
provideContent({ 'common.member.for': 'For {{name}}' });

const ann = { id: '7', name: ' Ann', is_main_member: true, age: 40, age_group: 'adult' };
const zoe = { id: '8', name: 'Zoe', is_main_member: false, age: 2, age_group: 'child' };
const family = (...members: unknown[]) => Response.json({ members });
const names = () => memberProvider.dependentMembers.map(({ name }) => name);

beforeEach(() => {
  memberProvider.clear();
  answer = () => family(ann, zoe);
});

test('the app acts for the member that was chosen, and the account holder otherwise', async () => {
  const patients: unknown[] = [];
  const stop = autorun(() => patients.push(memberProvider.getPatientId()));
  await memberProvider.addMembersToStore();
  expect(names()).toEqual(['Ann', 'Zoe']);
  expect(memberProvider.isActiveMainMember).toBe(true);
  expect(getPedsKeyIfNeeded('chat.results.title')).toBe('chat.results.title');

  memberProvider.setActiveMemberById('8');
  memberProvider.setActiveMemberById('unknown');
  stop();
  expect(patients).toEqual(['7', '8']);
  expect(memberProvider.isActiveMemberEarlyChild).toBe(true);
  expect(memberProvider.TabToastMessage).toBe("Switched to Zoe's profile");
  expect(clearCachedIntents).toHaveBeenCalledTimes(1);
  expect(getPedsKeyIfNeeded('chat.results.title')).toBe('chat.results.title.peds');
});

test('a member whose age the backend does not know is no infant', async () => {
  answer = () => family({ ...ann, age: null });
  await memberProvider.fetchMembers();
  memberProvider.setMainMemberActive();
  expect(memberProvider.isActiveMemberEarlyChild).toBe(false);
});

test('a reload brings changes, colours and the news of them, and replaces an active member who is gone', async () => {
  answer = () => family(ann);
  await memberProvider.fetchMembers();
  expect(memberProvider.successToastMessage).toBeUndefined();

  const children = Array.from({ length: memberColors.length }, (_, index) => ({ ...zoe, id: `child ${index}` }));
  answer = () => family(ann, null, ...children);
  await memberProvider.fetchMembers();
  expect(memberProvider.successToastMessage).toBe('profile.manage.dependents.successful.sync');
  expect(memberProvider.dependentMembers.at(-1)?.color).toBe(memberColors[0]);

  memberProvider.setActiveMemberById('child 0');
  answer = () => family(ann, { ...zoe, id: 'child 0', name: 'Zoë' });
  await memberProvider.fetchMembers();
  expect(memberProvider.activeMember?.name).toBe('Zoë');

  answer = () => family(ann);
  await memberProvider.fetchMembers();
  expect(memberProvider.activeMember?.name).toBe('Ann');
});

test('children of one name are told apart by their age', async () => {
  const sam = { ...zoe, name: 'Sam', first_name: 'Sam' };
  answer = () => family(ann, zoe, { ...sam, id: '9', age: 7 }, { ...sam, id: '10', age: 0 });
  await memberProvider.fetchMembers();
  expect(['7', '8', '9', '10'].map((id) => forChild(id))).toEqual([undefined, 'For Zoe', 'For Sam, 7', 'For Sam']);
});

test.each([
  ['a failure', () => Response.json({}, { status: 500 })],
  ['a page', () => new Response('<html>')],
  ['an empty record', () => Response.json({})],
])('%s in place of the members leaves them as they are', async (_, failure) => {
  await memberProvider.fetchMembers();
  answer = failure;
  await memberProvider.fetchMembers();
  expect(names()).toEqual(['Ann', 'Zoe']);
});

test('a family that comes after the logout does not reach the next member', async () => {
  const asked = settleOnce<void>();
  const late = settleOnce<Response>();
  answer = () => {
    asked.resolve();
    return late.promise;
  };
  const load = memberProvider.addMembersToStore();
  await asked.promise;
  endSession();
  late.resolve(family(ann, zoe));
  await load;
  expect(names()).toEqual([]);
});

test('an older list never replaces a newer one', async () => {
  const lists = [settleOnce<Response>(), settleOnce<Response>()];
  const asked = [settleOnce<void>(), settleOnce<void>()];
  let requests = 0;
  answer = () => {
    const request = requests++;
    asked[request]?.resolve();
    return lists[request]?.promise ?? family();
  };
  const older = memberProvider.fetchMembers();
  await asked[0]?.promise;
  const newer = memberProvider.fetchMembers();
  await asked[1]?.promise;
  lists[1]?.resolve(family(ann, zoe));
  await newer;
  lists[0]?.resolve(family(ann));
  await older;
  expect(names()).toEqual(['Ann', 'Zoe']);
});

test("the hospital's dependents are imported for whom the hospital knows", async () => {
  identifiers = [{ system: 'other', value: '1' }];
  await memberProvider.syncAndRefreshMembers();
  expect([memberProvider.hasEpicId, synced.mock.calls.length]).toEqual([false, 0]);
  identifiers = [{ system: configuration.get('ZELK_EPIC_ID_SYSTEM'), value: '1' }];
  await memberProvider.syncAndRefreshMembers();
  expect([memberProvider.hasEpicId, synced.mock.calls.length]).toEqual([true, 1]);
  expect(names()).toEqual(['Ann', 'Zoe']);
});

test.each([
  ['2010-06-15', new Date(2024, 5, 14), 13],
  ['2010-06-15', new Date(2024, 5, 15), 14],
  ['soon', new Date(2024, 5, 15), undefined],
  [undefined, new Date(2024, 5, 15), undefined],
])('the age of somebody born on %s, on %s', (birthDate, now, age) => {
  expect(calculateAge(birthDate, now)).toBe(age);
});
