import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getState } from '../../store/store-holder';
import { hasAccount, isReady } from '../../store/user/user-selectors';

/**
 * Anybody can pass on a link that logs in. Whoever uses the app here decides whether the account that the link belongs
 * to, called `account`, takes their place: from then on everything would be written into that one, and nobody could open
 * a guest's chats again.
 */
export async function mayReplaceMember(account: string | undefined): Promise<boolean> {
  const state = getState();
  const { login_email, login_phone, unverified_login_email } = state.user.identity_settings;
  if (!hasAccount(state) && !isReady(state)) return true;
  // An address that waits beside another login may be somebody else's, and then so is the account that it opens.
  const own = login_email || login_phone ? [login_email, login_phone] : [unverified_login_email];
  if (account && own.includes(account)) return true;

  const content = Container.getInstance(Ids.Content);
  const names = {
    account: account ?? content.getString('login.replace.unknown', 'another account'),
    member: state.user.name,
  };
  const [body, stay, confirm] = hasAccount(state)
    ? [
        content.getString('login.replace.body', undefined, names),
        content.getString('login.replace.stay', 'Stay logged in'),
        content.getString('login.replace.confirm', 'Change accounts'),
      ]
    : [
        content.getString('login.replace.guest.body', undefined, names),
        content.getString('login.replace.guest.stay', 'Keep my chats'),
        content.getString('login.replace.guest.confirm', 'Log in without them'),
      ];
  const answer = await raiseAlert({
    title: content.getString('login.replace.title', 'Log in as {{account}}?', names) ?? '',
    message: body,
    options: [
      { text: stay, style: 'cancel' },
      { text: confirm, onPress: () => true },
    ],
  });
  return answer === true;
}
