import { AgeGroup, type Member } from '#/wire/src/users';

/** Whether a partner may hide a child's records from the parent who holds the phone. Their 18th birthday opens none. */
export function keepsOwnRecords(member: Member | undefined): boolean {
  return (
    !!member && !member.is_main_member && (member.age_group === AgeGroup.Teen || member.age_group === AgeGroup.Adult)
  );
}
