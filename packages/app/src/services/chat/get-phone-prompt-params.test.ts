import { provideContent } from '#/services/src/testing/provide-content';
import { clear } from '../../actions/auth';
import { completeOnboarding } from '../../actions/onboarding';
import { setIdentityData } from '../../actions/user/user-actions';
import { dispatch } from '../../store/store-holder';
import { getPhonePromptParams } from './get-phone-prompt-params';

provideContent();
beforeAll(() => import('../../store/store'));

const phone = { login_phone: '+16175550111' };
const email = { login_email: 'ana@example.com' };
const unverified = { unverified_login_email: 'ana@example.com' };

test.each([
  ['a confirmed phone', { ...phone, ...email }, { mode: 'signin', withEmailOption: false }],
  ['a confirmed address', { ...email, ...unverified }, { mode: 'signup', withEmailOption: true, emailMode: 'signin' }],
  ['an address to confirm', unverified, { mode: 'signup', withEmailOption: true, emailMode: 'signup' }],
  ['neither', {}, { mode: 'signup', withEmailOption: false }],
])('somebody with %s', (_, logins, expected) => {
  dispatch(clear());
  dispatch(completeOnboarding(false));
  dispatch(setIdentityData(logins));
  expect(getPhonePromptParams({ secondary: 'guest' })).toEqual({ ...expected, secondary: 'guest' });
  expect(getPhonePromptParams({ mode: 'update' }).mode).toBe('update');
});

test('somebody who is logged out gets nothing, unless a login is what they asked for', () => {
  dispatch(clear());
  expect(getPhonePromptParams({ mode: 'signin' })).toEqual({});
  expect(getPhonePromptParams({ metadata: { loginFlow: true } })).toMatchObject({
    mode: 'signin',
    withEmailOption: true,
    emailMode: 'signin',
    loginFlow: true,
  });
});
