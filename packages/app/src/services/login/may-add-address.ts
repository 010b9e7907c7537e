/*
 * Decides whether an address may become a way to log in to the open account. Without tokens it
 * asks for a login and refuses; an address that the account has or waits for passes at once.
 * Otherwise the answer to an alert decides, also when the lookup fails.
 */
import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { getState } from '../../store/store-holder';
import { getIdentityData } from '../../support/get-identity-data';
import { tokens } from '../../utils/encryption-manager/tokens';

const log = createLogger('app/src/services/login/may-add-address');

/**
 * Anybody can pass on a link that confirms an address, and whoever reads that mailbox can log in from then on. So the
 * member decides, unless their own account waits for this address.
 */
export async function mayAddAddress(address: string): Promise<boolean> {
  const content = Container.getInstance(Ids.Content);
  if (!tokens.hasTokens()) {
    await raiseAlert({
      title: content.getString('login.address.logged_out.title', 'Log in first'),
      message: content.getString('login.address.logged_out.body'),
    });
    return false;
  }
  if (await isExpected(address)) return true;

  const { name, identity_settings } = getState().user;
  // The first of these that isn't empty names the account: a member without a name but with a
  // number is called by the number.
  const names = {
    address,
    member:
      name ||
      identity_settings.login_phone ||
      identity_settings.login_email ||
      content.getString('login.address.guest', 'a guest'),
  };
  const answer = await raiseAlert({
    title: content.getString('login.address.title', 'Add {{address}} to this account?', names),
    message: content.getString('login.address.body', undefined, names),
    options: [
      { text: content.getString('login.address.refuse', 'It’s not mine'), style: 'cancel' },
      { text: content.getString('login.address.confirm', 'Add it'), onPress: () => true },
    ],
  });
  // Only the confirming option gives true, so any other outcome refuses.
  return answer === true;
}

async function isExpected(address: string): Promise<boolean> {
  try {
    const { login_email, unverified_login_email } = await getIdentityData();
    return [login_email, unverified_login_email].some((own) => own?.toLowerCase() === address.toLowerCase());
  } catch (error) {
    log.warn('It is not known which address the account waits for', error);
    // Not knowing leads to the question, never to a silent yes.
    return false;
  }
}
