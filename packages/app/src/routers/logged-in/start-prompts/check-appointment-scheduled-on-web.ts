import { topScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { getEditionRules } from '#/utils/src/editions/edition-rules';
import { ld } from '#/utils/src/feature-flags/ld';
import { memberProvider } from '#/utils/src/members/member-provider';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import type { Lifecycle } from '../../lifecycle';

/** Somebody who booked a visit on the website ends their onboarding first. Resolves with whether that screen opened. */
export async function checkAppointmentScheduledOnWeb(phase: Lifecycle): Promise<boolean> {
  if (!ld.readFlag('scheduling-on-web-v2', getEditionRules().isBookedOnWebsite)) return false;
  const { onboarding } = await accountsService.fetchUser(memberProvider.getPatientId() ?? '');
  if (onboarding?.completed !== false || !phase.isLive) return false;
  // The way back from it leads to the tabs.
  NavService.reset(Routes.MainScreenTabsMenu);
  NavService.navigate(Routes.ScheduledAppointmentOnWeb, { intentId: onboarding.intent?.id });
  return topScreen()?.name === Routes.ScheduledAppointmentOnWeb;
}
