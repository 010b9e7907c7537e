import { NavService } from '#/navigation/src/nav-service';
import { showErrorPopupModal } from '#/payments/src/show-error-popup-modal';
import { Container } from '#/services/src/container';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { inThisSession } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { checkRequiredUpdateStatus } from '../../utils/binary-sync/check-required-update-status';
import type { Tab } from './tabs';

const log = createLogger('app/src/screens/main-tabs/open-tab');

/**
 * Switches to a tab, or to the screen that asks for an update. Preparing may take a while, in which another tab was
 * pressed (`isWanted` tells) or something has opened above the tabs: that stays. A tab that can't be prepared says so.
 */
export async function openTab(tab: Tab, label: string, isWanted: () => boolean): Promise<void> {
  const isSameSession = inThisSession();
  try {
    const [parameters, isUpdateRequired] = await Promise.all([tab.getParameters?.(), checkRequiredUpdateStatus()]);
    if (!isWanted() || NavService.getRouteNameFromCurrentRouteAtFirstIndex() !== Routes.MainScreenTabsMenu) return;
    if (isUpdateRequired) {
      NavService.navigate(Routes.UpdateZelk);
      return;
    }
    const context = contextTypes.NAVIGATION_BAR;
    void Container.getInstance(Ids.Analytics).trackButtonPress(tab.target, { context, ctaText: label });
    NavService.navigate(tab.route, parameters);
  } catch (error) {
    log.error('Error navigating to tab', error);
    if (isWanted() && isSameSession()) showErrorPopupModal();
  }
}
