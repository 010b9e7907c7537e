/*
 * Reports a press to analytics under the sheet's screen name and context, with the id and guardian
 * type of the member active at that moment; both stay undefined while no member is active.
 */
import { Container } from '#/services/src/container';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { memberProvider } from '#/utils/src/members/member-provider';

/** Analytics know both screens of adding a child as one sheet. */
export function trackMemberPress(target: string): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(target, {
    button_name: target,
    screen_name: 'dependent_member_bottomsheet',
    context: contextTypes.DEPENDENT_MEMBER_BOTTOMSHEET,
    member_type: memberProvider.activeMember?.guardian_type,
    member_id: memberProvider.activeMember?.id,
  });
}
