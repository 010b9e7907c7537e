import { Hono } from 'hono';
import type { Member, NewMember } from '#/wire/src/users';
import { newId } from '../../core/new-id';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { memberOf } from '../../people/accounts';
import { createMember } from '../../people/members';
import type { SignedIn } from '../../people/signed-in';

export const memberRoutes = new Hono<SignedIn>();

memberRoutes.get('/', (context) => {
  return context.json({ members: context.var.account.members.map(withAvatar) });
});

memberRoutes.post('/', async (context) => {
  const {
    dob,
    gender,
    first_name: firstName,
    last_name: lastName,
    guardian_type: guardian,
  } = await readBody<NewMember>(context);
  if (!firstName || !lastName || !dob || !gender) return refuse(400, 'incomplete_member');
  const member = createMember(newId('member'), { firstName, lastName, dob, gender }, { isMain: false, guardian });
  context.var.account.members.push(member);
  return context.json(withAvatar(member, context.var.account.members.length - 1));
});

/** All but the account holder. */
memberRoutes.delete('/', (context) => {
  context.var.account.members.splice(1);
  return context.json({});
});

memberRoutes.delete('/:memberId', (context) => {
  const { account } = context.var;
  const removed = memberOf(account, context.req.param('memberId'));
  if (removed.is_main_member) refuse(400, 'main_member');
  account.members = account.members.filter((member) => member !== removed);
  return context.json({});
});

function withAvatar(member: Member, place: number): Member {
  const initials = member.name.split(' ').map((word) => word.charAt(0).toLowerCase());
  return { ...member, avatar_url: `/assets/people/${initials.join('') || 'me'}.svg?place=${place}` };
}
