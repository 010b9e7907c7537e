import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import type { NewCase } from '#/wire/src/chat';
import { navigateToCoronaAssessment } from '../chat/navigate-to-corona-assessment';

/** Flows for the account holder alone first tell a family so. */
export function showAdultsOnlyPromptIfPeds(familyModeActivated: boolean, proceed: () => void): void {
  if (!familyModeActivated) {
    proceed();
    return;
  }
  const content = Container.getInstance(Ids.Content);
  const track = (target: string) => void Container.getInstance(Ids.Analytics).trackButtonPress(target);
  NavService.navigate(Routes.PopupModal, {
    body: content.getString('multimember.popup.adults_only_flow'),
    primaryButtonTitle: content.getString('common.continue'),
    onPressPrimary: (close: () => void) => {
      track(ButtonPressTargets.OVER18POPUP_CONTINUE);
      close();
      proceed();
    },
    secondaryButtonTitle: content.getString('multimember.onboarding.go_to_home'),
    onPressSecondary: (close: () => void) => {
      track(ButtonPressTargets.OVER18POPUP_DISMISS);
      close();
      NavService.navigate(Routes.HomeTab);
    },
  });
}

export function navigateToMemberSelectionWithSymptom(common_care_symptom: string): void {
  const initChatData: NewCase = { type: 'pre_health_chat', subject: 'member_selection', common_care_symptom };
  NavService.navigate(Routes.PreHealthChat, { initChatData });
}

export function navigateMemberToCovid(familyModeActivated: boolean, withMemberSelection: boolean): void {
  if (familyModeActivated && withMemberSelection) navigateToMemberSelectionWithSymptom('corona');
  else showAdultsOnlyPromptIfPeds(familyModeActivated, navigateToCoronaAssessment);
}
