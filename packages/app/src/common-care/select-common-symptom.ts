import { navigateToHealthChat } from '#/common-components/src/health-chat/navigate-to-health-chat';
import { startChat } from '#/common-components/src/health-chat/start-chat';
import { visitMentalHealth } from '#/common-components/src/health-chat/visit-mental-health';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { openDeeplinkInCurrentEnv } from '#/utils/src/links/open-deeplink-in-current-env';
import { createLogger } from '#/utils/src/logging/create-logger';
import { WEB_FLOWS } from '#/utils/src/web-flows/web-flow-names';
import type { CommonSymptom } from '#/wire/src/home';
import {
  navigateMemberToCovid,
  navigateToMemberSelectionWithSymptom,
  showAdultsOnlyPromptIfPeds,
} from '../services/home/family-member-navigation';
import { getChats3 } from '../store/chats/chats-selectors';
import { getState } from '../store/store-holder';
import { familyModeActivated } from '../store/user/user-selectors';
import { chooseRoad } from './choose-road';

const log = createLogger('app/src/common-care/select-common-symptom');

export function selectCommonSymptom(symptom: CommonSymptom): void {
  // A second tap may come before the screen that the first one has opened is drawn.
  if (NavService.getCurrentRouteName() !== Routes.CommonCare) return;
  const { code } = symptom;
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.COMMON_SYMPTOM, { symptom_code: code });
  const isFamilyMode = !!familyModeActivated(getState());
  const road = chooseRoad(symptom, isFamilyMode, getChats3(getState()));
  switch (road.to) {
    case 'existing chat':
      navigateToHealthChat({ chatId: road.chatId }, false);
      break;
    case 'mental health':
      void visitMentalHealth();
      break;
    case 'address':
      showAdultsOnlyPromptIfPeds(isFamilyMode && road.isAdultsOnly, () => launchUrlForSelection(road.url, symptom));
      break;
    case 'chief complaint':
      handleChooseChiefComplaintItem(code);
      break;
    case 'covid':
      navigateMemberToCovid(isFamilyMode, false);
      break;
    case 'behavioral health':
      showAdultsOnlyPromptIfPeds(isFamilyMode, startBehavioralHealthAssessment);
      break;
    case 'member selection':
      navigateToMemberSelectionWithSymptom(code);
      break;
    case 'interview':
      showAdultsOnlyPromptIfPeds(isFamilyMode, () => startChat(symptom));
  }
}

function launchUrlForSelection(uri: string, { openURLInWebView, showWebviewHeader }: CommonSymptom): void {
  if (openURLInWebView) NavService.navigate(Routes.WebviewCard, { uri, showHeader: showWebviewHeader });
  else openDeeplinkInCurrentEnv(uri).catch((error) => log.warn('An entry’s link did not open', error));
}

function handleChooseChiefComplaintItem(common_care_symptom: string): void {
  NavService.navigate(Routes.PreHealthChat, {
    initChatData: { type: 'pre_health_chat', subject: 'common_care_intent', common_care_symptom },
  });
}

function startBehavioralHealthAssessment(): void {
  Container.getInstance(Ids.WebFlowsRegistry)
    .triggerFlow(WEB_FLOWS.BH_ASSESSMENT)
    .catch((error) => log.warn('The assessment was not finished', error));
}
