import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import { layoutDirection } from '#/platform/src/layout-direction';
import { Container } from '#/services/src/container';
import type { ContactOrigin } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { formatPhone } from '#/utils/src/signup/format-phone';
import { hasUnsentWords } from '#/utils/src/unfinished';
import type { LoginResult } from '#/wire/src/users';
import { findUnsureLogin } from '../../account/find-unsure-login';
import { logOut } from '../../account/log-out';
import { identity } from '../../api/identity';
import { getState } from '../../store/store-holder';
import { hasAccount, isReady } from '../../store/user/user-selectors';
import { getIdentityData } from '../../support/get-identity-data';
import { tokens } from '../../utils/encryption-manager/tokens';
import { readUserId } from '../../utils/login/read-user-id';
import { isOneOf, needsQuestion, type OpenAccount, replacedBy } from './account-question';

const log = createLogger('app/src/services/login/may-change-account');

const content = () => Container.getInstance(Ids.Content);

/** Whether the login would end the session of somebody else who has something to lose by it. */
export const takesPlaceOfAnother = (login: LoginResult): boolean =>
  needsQuestion(getOpenAccount(), { to: 'account', id: readUserId(login) });

/**
 * Asks the member or guest who uses the app here whether the other account may take their place. From then on everything
 * would be written into that one, and nobody could open a guest's chats again. Anybody can pass on a link that logs in, and
 * a phone goes from hand to hand.
 */
export async function mayTakePlace(login: LoginResult): Promise<boolean> {
  const names = {
    account: (await findAccount(login)) || content().getString('login.replace.unknown', ''),
    member: nameOpenAccount(),
    unsureLogin: await findUnsureLogin(),
  };
  const [body, stay, confirm] =
    getOpenAccount().who === 'member'
      ? [
          content().getString('login.replace.body', undefined, names),
          content().getString('login.replace.stay', ''),
          content().getString('login.replace.confirm', ''),
        ]
      : [
          content().getString('login.replace.guest.body', undefined, names),
          content().getString('login.replace.guest.stay', ''),
          content().getString('login.replace.guest.confirm', ''),
        ];
  const answer = await raiseAlert({
    title: content().getString('login.replace.title', '', names),
    message: [body, (await hasUnsent()) && content().getString('login.replace.unsent')].filter(Boolean).join(' '),
    options: [
      { text: stay, style: 'cancel' },
      { text: confirm, onPress: () => true },
    ],
  });
  return answer === true;
}

async function hasUnsent(): Promise<boolean> {
  try {
    return await hasUnsentWords();
  } catch (error) {
    log.warn('What is unsent could not be looked for', error);
    return false;
  }
}

/** What the account is called; nothing when that can't be found out. */
async function findAccount({ access_token, identity_tokens }: LoginResult): Promise<string | undefined> {
  try {
    const { login_email, login_phone } = await identity.getUserOfToken(identity_tokens.access_token || access_token);
    return login_email || (login_phone && show(login_phone));
  } catch (error) {
    log.warn('The account of a login is not known', error);
    return undefined;
  }
}

/** What was agreed to isn't asked again, though the code for a number is sent more than once. */
let agreed: string | undefined;
resetAtLogout(() => {
  agreed = undefined;
});

/** Asks the owner of the open account, to which the number or the mailbox is a way in from then on. */
export async function mayAddContact(contact: string, from: ContactOrigin): Promise<boolean> {
  if (from === 'link' && !tokens.hasTokens()) {
    await raiseAlert({
      title: content().getString('login.address.logged_out.title', ''),
      message: content().getString('login.address.logged_out.body'),
    });
    return false;
  }
  const open = getOpenAccount();
  if (contact === agreed || !needsQuestion(open, { to: 'contact', contact, from })) return true;
  if (await isKnown(contact)) return true;

  // The account's own form has told whose it is.
  const mayBeSomebodyElse = open.who === 'member' && from !== 'account';
  const former = replacedBy(contact, open);
  const names = { address: show(contact), member: nameOpenAccount(), former: former && show(former) };
  const isAddress = contact.includes('@');
  const answer = await raiseAlert<boolean>({
    title: content().getString('login.address.title', '', names),
    message: [
      content().getString(isAddress ? 'login.address.body' : 'login.number.body', undefined, names),
      former && content().getString('login.address.replaces', undefined, names),
      mayBeSomebodyElse && content().getString('login.address.own_account'),
    ]
      .filter((sentence) => sentence)
      .join(' '),
    options: [
      { text: content().getString('common.cancel', 'Cancel'), style: 'cancel' },
      ...(mayBeSomebodyElse
        ? [{ text: content().getString('common.logout', ''), onPress: () => logOut().then(() => false) }]
        : []),
      { text: content().getString('login.address.confirm', ''), onPress: () => true },
    ],
  });
  if (answer) agreed = contact;
  return answer === true;
}

/** The member may have given it on another phone, or before this one has heard of it. */
async function isKnown(contact: string): Promise<boolean> {
  try {
    const { login_phone, login_email, unverified_login_email } = await getIdentityData();
    return isOneOf(contact, [login_phone, login_email, unverified_login_email]);
  } catch (error) {
    log.warn('It is not known what the account can be logged in to with', error);
    return false;
  }
}

function getOpenAccount(): OpenAccount {
  const state = getState();
  const { login_phone: phone, login_email: email, ...other } = state.user.identity_settings;
  const account = { id: state.user._id, phone, email, pendingEmail: other.unverified_login_email };
  if (isReady(state)) return { who: hasAccount(state) ? 'member' : 'guest', ...account };
  // A visitor who has only begun may have given an address already.
  return { who: phone || email || other.login_password ? 'member' : 'visitor', ...account };
}

function nameOpenAccount(): string | undefined {
  const { name } = getState().user;
  const { phone, email } = getOpenAccount();
  return name || (phone && show(phone)) || email || content().getString('login.address.guest', '');
}

const show = (contact: string) => formatPhone(contact, layoutDirection.isRTL());
