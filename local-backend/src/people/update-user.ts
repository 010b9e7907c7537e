import type { User, UserChanges } from '#/wire/src/users';
import type { Account } from './accounts';
import { createMember } from './members';

/** Merges the records that the user consists of and replaces everything else. The account holder's member follows. */
export function updateUser(account: Account, changes: Partial<UserChanges>): User {
  const { user } = account;
  account.user = {
    ...user,
    ...changes,
    profile: { ...user.profile, ...changes.profile },
    settings: {
      ...user.settings,
      ...changes.settings,
      notifications: { ...user.settings.notifications, ...changes.settings?.notifications },
    },
    flags: { ...user.flags, ...changes.flags },
    funnel_data: { ...user.funnel_data, ...changes.funnel_data },
  };
  const { name, profile, member_id } = account.user;
  const [firstName = '', ...rest] = (name ?? '').split(' ');
  const details = { firstName, lastName: rest.join(' '), dob: profile.dob?.slice(0, 10), gender: profile.gender };
  account.members = [createMember(member_id, details, { isMain: true }), ...account.members.slice(1)];
  return account.user;
}
