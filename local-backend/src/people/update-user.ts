import type { Member, User, UserChanges } from '#/wire/src/users';
import { type Account, toWireDate } from './accounts';
import { createMember, type Details, detailsOf } from './members';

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
  const [former, ...children] = account.members;
  const names = former && former.name === (name ?? '') ? detailsOf(former) : namesIn(name ?? '');
  const details = { ...names, dob: profile.dob?.slice(0, 10), gender: profile.gender };
  account.members = [createMember(member_id, details, { isMain: true }), ...children];
  return account.user;
}

/** Of a name that was typed into one field. */
function namesIn(name: string): Pick<Details, 'firstName' | 'lastName'> {
  const [firstName = '', ...lastName] = name.split(' ');
  return { firstName, lastName: lastName.join(' ') };
}

/** What a document, a form or the health profile tells of a member. From then on everybody goes by it. */
export function updateMember(account: Account, member: Member, told: Pick<Details, 'dob' | 'gender'>): void {
  const { dob = member.dob, gender = member.gender } = told;
  if (member.is_main_member) {
    updateUser(account, { profile: { dob: dob && toWireDate(dob), gender } });
  } else {
    Object.assign(member, { dob, gender });
  }
}
