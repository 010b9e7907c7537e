import { faults } from '../../../../../local-backend/src/core/faults';
import { requestLog } from '../../../../../local-backend/src/core/request-log';
import { setUserData } from '../../actions/user/user-actions';
import { dispatch } from '../../store/store-holder';
import { tokens } from '../../utils/encryption-manager/tokens';
import { signIn, startApp } from '../../workers/test/start-app';
import { getStripeCustomer } from './get-stripe-customer';

startApp();

const CUSTOMERS = '/main/payments/api/v1/customers';
const renewals = () => requestLog.current.filter(({ path }) => path.endsWith('/users/tokens/refresh')).length;

beforeEach(async () => {
  const login = await signIn('ana');
  await tokens.setAccountsTokens(login.access_token, login.refresh_token);
  await tokens.setIdentityTokens(login.identity_tokens.access_token, login.identity_tokens.refresh_token);
  dispatch(setUserData({ _id: 'ana' }));
});

test.each([
  ['an identity token that is out of date', { refreshIdentity: true }, 1, 1, true],
  ['one that is refused twice', { refreshIdentity: true }, 2, 1, false],
  ['any other failure', {}, 1, 0, false],
])('%s', async (_, body, times, expected, isFound) => {
  faults.current.push({ path: CUSTOMERS, status: 400, body, times });
  expect(!!(await getStripeCustomer())).toBe(isFound);
  expect(renewals()).toBe(expected);
});
