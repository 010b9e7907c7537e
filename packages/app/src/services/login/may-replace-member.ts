import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getState } from '../../store/store-holder';
import { hasAccount } from '../../store/user/user-selectors';

/**
 * Anybody can pass on a link that logs in. Whoever has an account open here decides whether the one that the link belongs
 * to, called `account`, takes its place: from then on everything would be written into that one.
 */
export async function mayReplaceMember(account: string | undefined): Promise<boolean> {
  const { user } = getState();
  const { login_email, login_phone } = user.identity_settings;
  if (!hasAccount(getState()) || (account && [login_email, login_phone].includes(account))) return true;

  const content = Container.getInstance(Ids.Content);
  const names = {
    account: account ?? content.getString('login.replace.unknown', 'another account'),
    member: user.name,
  };
  const answer = await raiseAlert({
    title: content.getString('login.replace.title', 'Log in as {{account}}?', names) ?? '',
    message: content.getString('login.replace.body', undefined, names),
    options: [
      { text: content.getString('login.replace.stay', 'Stay logged in'), style: 'cancel' },
      { text: content.getString('login.replace.confirm', 'Change accounts'), onPress: () => true },
    ],
  });
  return answer === true;
}
