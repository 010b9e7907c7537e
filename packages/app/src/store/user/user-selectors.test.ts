import { provideContent } from '#/services/src/testing/provide-content';
import { configuration } from '#/utils/src/configuration/configuration';
import { setIdentityData, updateUser } from '../../actions/user/user-actions';
import { rootReducer } from '../root-reducer';
import {
  age,
  chatSound,
  getPublicDetails,
  getUnsureLogin,
  hasAccount,
  isEmployee,
  isIsraeliUser,
} from './user-selectors';

provideContent();
configuration.set('ZELK_EMPLOYEE_DOMAINS', 'zelk.invalid|staff.invalid');

const stateAfter = (action: Parameters<typeof rootReducer>[1]) => rootReducer(undefined, action);

test.each([
  ['1987-03-04', 1985],
  ['1988-03-04', 1990],
  [undefined, undefined],
])('analytics learn of somebody born on %s only the year %s, and neither name nor token', (dob, year) => {
  const details = getPublicDetails(
    stateAfter(
      updateUser({
        name: 'Ana',
        profile: { name: 'Ana', dob, gender: 'female', geo: { country: 'US', city: 'Boston' } },
        deviceToken: 'secret',
        huberoConfirmationToken: 'secret',
      }),
    ),
  );
  expect(details).toMatchObject({ gender: 'female', country: 'US' });
  expect(details.dob).toBe(year);
  expect(JSON.stringify(details)).not.toMatch(/Ana|Boston|secret/);
});

test('an age counts calendar years', () => {
  const lastYear = new Date().getFullYear() - 1;
  expect(age(stateAfter(updateUser({ profile: { dob: `${lastYear}-12-31` } })))).toBe(1);
  expect(age(stateAfter({ type: '' }))).toBeNaN();
});

test.each([
  [{}, false, false],
  [{ ac_id: '7' }, true, false],
  [{ login_email: 'ana@staff.invalid' }, true, true],
  [{ login_email: 'ana@old.zelk.invalid' }, true, false],
])('%j: account %s, employee %s', (logins, account, employee) => {
  const state = stateAfter(setIdentityData(logins));
  expect([hasAccount(state), isEmployee(state)]).toEqual([account, employee]);
});

const mistyped = { unverified_login_email: 'ana@exampel.com' };

// A password and an account id are no way back to whoever has forgotten the password.
test.each([
  [mistyped, true],
  [{ ...mistyped, login_password: true, ac_id: '7' }, true],
  [{ ...mistyped, login_phone: '+16175550111' }, false],
  [{ ...mistyped, login_email: 'ana@example.com' }, false],
  [{ login_password: true }, false],
])('%j is asked about before a logout: %s', (logins, isAsked) => {
  expect(!!getUnsureLogin(stateAfter(setIdentityData(logins)))).toBe(isAsked);
});

test('settings that are missing', () => {
  const state = stateAfter(
    updateUser({ profile: { geo: { country: 'IL' } }, settings: { chat_sound: undefined, locale: undefined } }),
  );
  expect([chatSound(state), isIsraeliUser(state)]).toEqual([true, false]);
});
