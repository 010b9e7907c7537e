import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { openDeeplinkInCurrentEnv } from '#/utils/src/links/open-deeplink-in-current-env';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { IntentResult } from '#/wire/src/search';
import type { ChatProps } from './chat-route-params';

const log = createLogger('common-components/src/health-chat/show-on-select-popup');

/** Offers a treatment in place of the interview that the member chose; declining it goes on with the choice. */
export function showOnSelectPopup(
  selection: IntentResult,
  chatProps: ChatProps | undefined,
  onContinue: (selection: IntentResult, chatProps?: ChatProps) => void,
): void {
  const content = Container.getInstance(Ids.Content);
  const analytics = Container.getInstance(Ids.Analytics);
  NavService.navigate(Routes.PopupModal, {
    title: content.getString('symptomSearch.onSelectPopup.edTreatment.title'),
    body: content.getString('symptomSearch.onSelectPopup.edTreatment.body'),
    primaryButtonTitle: content.getString('symptomSearch.onSelectPopup.edTreatment.primary'),
    secondaryButtonTitle: content.getString('symptomSearch.onSelectPopup.edTreatment.secondary'),
    bodyTextAlignment: 'center',
    showClose: true,
    onPressPrimary: () => {
      void analytics.trackButtonPress(ButtonPressTargets.SYMPTOM_SEARCH_ED_MODAL_CONFIRM);
      NavService.navigate(Routes.HomeTab);
      const link = content.getString('symptomSearch.onSelectPopup.edTreatment.primary_deeplink');
      if (link) openDeeplinkInCurrentEnv(link).catch((error) => log.error('The offer could not be opened', error));
    },
    onPressSecondary: (close) => {
      void analytics.trackButtonPress(ButtonPressTargets.SYMPTOM_SEARCH_ED_MODAL_EXIT);
      close();
      onContinue(selection, chatProps);
    },
  });
}
