/*
 * Renames a member by one of two ways: the main member through updateUser, others directly in
 * their record.
 */
import type { Context } from 'hono';
import { readBody } from '../../core/read-body';
import { memberOf } from '../../people/accounts';
import type { SignedIn } from '../../people/signed-in';
import { updateUser } from '../../people/update-user';

/** The member in the path, or the account holder. */
export async function renameMember(context: Context<SignedIn>): Promise<Response> {
  const { account } = context.var;
  const member = memberOf(account, context.req.param('memberId'));
  const { name = member.name } = await readBody<{ name: string }>(context);
  // From "Ana Maria Lind" this takes "Ana". Without a name in the body the present one is used
  // again, so nothing is lost.
  const [firstName] = name.split(' ');
  if (member.is_main_member) updateUser(account, { name });
  else Object.assign(member, { name, first_name: firstName, display_name: firstName });
  return context.json({});
}
