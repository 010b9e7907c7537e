import { get, patch, post, remove } from '#/http-client/src/operation';
import { path } from '#/http-client/src/path';
import type { Member, NewMember } from '#/wire/src/users';
import { member } from '../encrypted';

/** The people on the account. */
export const members = {
  getMembers: () => get<{ members: Member[] }>('/api/v2/members'),

  createMember: (newMember: NewMember) => post<Member>('/api/v2/members', newMember),

  /** Without an id it is the account holder. */
  updateMember: (changes: { name?: string }, memberId?: string) => patch<void>(path`${member(memberId)}`, changes),

  deleteMemberById: (memberId: string) => remove<void>(path`/api/v2/members/${memberId}`),

  deleteMembers: () => remove<void>('/api/v2/members'),
};
