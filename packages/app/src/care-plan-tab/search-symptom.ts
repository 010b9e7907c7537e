import { getStartHealthDialogOnPress } from '#/common-components/src/health-chat/get-start-health-dialog-on-press';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { navigateToIntentSearchGlobal, showPopupBeforeIntentSearch } from '../partner-home-tab/start-intake';
import { getState } from '../store/store-holder';
import { getPayerAlias, getUCOnlyFlag } from '../store/user/user-selectors';
import type { CarePlanVersion } from './care-plan-tab-model';

/** From a plan with nothing in it: the way to a first visit. */
export function searchSymptom(version: CarePlanVersion): void {
  if (version === 'V1') searchFromHome();
  else
    showPopupBeforeIntentSearch(
      Container.getInstance(Ids.Vezodadev).isZelk ? searchFromHome : navigateToIntentSearchGlobal,
    );
}

function searchFromHome(): void {
  NavService.navigate(Routes.HomeTab);
  const user = getState();
  getStartHealthDialogOnPress(undefined, { payerAlias: getPayerAlias(user), hasUCOnlyFlag: getUCOnlyFlag(user) });
}
