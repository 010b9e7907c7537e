import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { getEditionRules } from '#/utils/src/editions/edition-rules';

/** Parents tell of a child in a chat, unless the hospital has to know the child first. */
export function startAddingChild(): void {
  if (getEditionRules().childRecords !== 'parents') NavService.navigate(Routes.ManageProfiles, { mode: 'add' });
  else NavService.navigate(Routes.MemberOnboardingChat, { initChatData: { type: 'member_onboarding' } });
}
