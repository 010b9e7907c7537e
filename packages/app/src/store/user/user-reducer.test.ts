import { provideContent } from '#/services/src/testing/provide-content';
import { clear, logout } from '../../actions/auth';
import { completeOnboarding } from '../../actions/onboarding';
import {
  resetForNewUser,
  setFlags,
  setIdentityData,
  setLocalNotificationSetting,
  setUserConfig,
  setUserData,
  updateCurrentUser,
  updateUser,
} from '../../actions/user/user-actions';
import { userReducer } from './user-reducer';
import { createInitialUser, type UserState } from './user-state';

provideContent({}, 'en-US');

const geo = { country: 'US', region: 'MA' };
const member: UserState = {
  ...createInitialUser(),
  _id: 'ana',
  name: 'Ana',
  profile: { dob: "1987-03-04'T'00:00:00.000000", gender: 'female', geo },
  flags: { saw_ed_welcome: true },
  funnel_data: { campaign: 'spring' },
  identity_settings: { login_email: 'ana@example.com' },
  completedOnboarding: true,
};

test('an update merges the records of the user and replaces the other fields', () => {
  const updated = userReducer(
    member,
    updateUser({
      name: 'Anna',
      profile: { gender: 'male' },
      settings: { locale: 'es-US', notifications: { sound: false }, config: { tos: { version: '7' } } },
      flags: { saw_uc_welcome: true, saw_tos_version: '7' },
      funnel_data: { step: 2 },
    }),
  );
  expect(updated).toEqual({
    ...member,
    name: 'Anna',
    profile: { ...member.profile, gender: 'male' },
    settings: {
      ...member.settings,
      locale: 'es-US',
      notifications: { sound: false, enabled: true },
      config: { tos: { version: '7' }, nopp: {} },
    },
    flags: { saw_ed_welcome: true, saw_uc_welcome: true },
    funnel_data: { campaign: 'spring', step: 2 },
  });
  expect(userReducer(member, setFlags({ saw_tos_version: '7' })).flags).toEqual({
    saw_ed_welcome: true,
    saw_tos_version: '7',
  });
});

test("the server's record replaces what it knows and keeps the notifications that only the device knows", () => {
  const config = { tos: { version: '3' }, nopp: {} };
  const informed = userReducer(member, setUserConfig(config));
  const noticed = userReducer(informed, setLocalNotificationSetting(true, 'location'));
  const fetched = userReducer(
    noticed,
    setUserData({
      _id: 'ben',
      name: 'Ben',
      settings: { locale: 'es-US' },
      flags: { saw_pc_welcome: true, seen_treatment_plan_tooltip: true },
    }),
  );
  expect(fetched).toMatchObject({
    _id: 'ben',
    profile: {},
    flags: { saw_pc_welcome: true },
    completedOnboarding: true,
  });
  expect(fetched.settings).toEqual({
    locale: 'es-US',
    notifications: { enabled: true, sound: true, location: true },
    config,
  });
  expect(Object.keys(fetched.flags)).toEqual(['saw_pc_welcome']);

  expect(userReducer(noticed, setUserData({ _id: 'ben' })).settings).toEqual({
    ...createInitialUser().settings,
    config,
  });
  expect(userReducer(noticed, setUserData(undefined))).toBe(noticed);
});

test('whoever leaves takes all along but the place, the language and the units', () => {
  const leaving = userReducer(member, updateUser({ settings: { locale: 'es-US', unit_system: 'metric' } }));
  const expected = {
    ...createInitialUser(),
    profile: { geo },
    settings: { ...createInitialUser().settings, locale: 'es-US', unit_system: 'metric' },
  };
  expect(userReducer(leaving, logout())).toEqual(expected);
  expect(userReducer(leaving, resetForNewUser())).toEqual(expected);
  expect(userReducer(leaving, clear())).toEqual(createInitialUser());
});

test('logins that the answer leaves out stay as they are', () => {
  const { identity_settings } = userReducer(member, setIdentityData({ login_phone: '+16175550111' }));
  expect(identity_settings).toEqual({ login_email: 'ana@example.com', login_phone: '+16175550111' });
});

test('the end of the onboarding is marked, and any other action changes nothing', () => {
  const initial = createInitialUser();
  expect(userReducer(initial, completeOnboarding(true))).toEqual({
    ...initial,
    completedOnboarding: true,
    completedPellorOnboarding: true,
  });
  expect(userReducer(member, updateCurrentUser({ name: 'Anna' }))).toBe(member);
});
