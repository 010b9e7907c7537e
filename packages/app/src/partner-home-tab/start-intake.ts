import {
  navigateToCareNavigationChat,
  navigateToInfantAndToddlerChat,
} from '#/common-components/src/intent-search/intent-chats';
import { navigateToIntentSearch } from '#/common-components/src/intent-search/navigate-to-intent-search';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { readFlag } from '#/utils/src/feature-flags/read-flag';
import { memberProvider } from '#/utils/src/members/member-provider';
import { isPartner } from '#/wire/src/editions';
import { IntentType } from '#/wire/src/search';

type EntryPoint = 'home_tab' | 'chats_tab';

/** Opens the first step of a visit for the active member: a chat, or the search for the visit's reason. */
export async function startIntakeChat(entryPoint: EntryPoint): Promise<void> {
  const { isActiveMainMember, isActiveMemberEarlyChild } = memberProvider;
  if (isActiveMainMember && readFlag('enable-care-navigation-with-no-search', false)) {
    logCareNavigationExperiment('ON', entryPoint);
    navigateToCareNavigationChat();
  } else if (isActiveMemberEarlyChild) {
    await navigateToInfantAndToddlerChat();
  } else {
    if (isActiveMainMember) logCareNavigationExperiment('OFF', entryPoint);
    navigateToIntentSearchGlobal();
  }
}

function logCareNavigationExperiment(experiment_group: 'ON' | 'OFF', entry_point: EntryPoint): void {
  const experiment = { experiment_name: 'care-navigation', experiment_group, entry_point };
  void Container.getInstance(Ids.Analytics).trackExperimentEntered(experiment);
}

export function navigateToIntentSearchGlobal(): void {
  const isAcuteOnly = readFlag('enable-acute-conditions-only', false);
  navigateToIntentSearch(
    isAcuteOnly ? [IntentType.Sav, IntentType.Condition] : undefined,
    readFlag('enable-generic-search-common-results', false),
  );
}

/** Asks a family whom the visit is for, and makes that member the active one before `next` runs. */
export function showPopupBeforeIntentSearch(next: () => unknown): void {
  const edition = Container.getInstance(Ids.Vezodadev).getPartnerType();
  const isFamily = memberProvider.dependentMembers.length > 1;
  if (!isFamily || !readFlag('pre-intake-patient-selection', isPartner(edition))) {
    next();
    return;
  }
  NavService.navigate(Routes.IntakeProfilePicker, {
    onSelectProfile: (memberId) => {
      if (!memberProvider.getMemberById(memberId)) return;
      memberProvider.setActiveMemberById(memberId);
      next();
    },
  });
}
