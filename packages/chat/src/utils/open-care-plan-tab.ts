import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { hasPlanForEachMember } from '#/utils/src/members/has-plan-for-each-member';
import { memberProvider } from '#/utils/src/members/member-provider';

/** The tab shows the plan of whoever is active. Nobody may take another's for the one that the chat speaks of. */
export function openCarePlanTab(memberId: string | undefined): void {
  const isShown = memberProvider.getPatientId(memberId) === memberProvider.getPatientId();
  if (memberId && !isShown && hasPlanForEachMember()) memberProvider.setActiveMemberById(memberId);
  NavService.navigate(Routes.CarePlanTab, { shouldRefreshData: true });
}
