/*
 * Describes the tabs of the main screen as data that the bar draws and opens from. Two of them
 * also make parameters for their screen, anew at each call: the care plan asks for fresh data, and
 * the profile tab hands over a model that is still loading.
 */
import type { ParamsOf } from '#/navigation/src/route-params';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { type MainScreenTabsMenuRoutes, Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import type { IconName } from '#/theme/src/icons/shared-icons';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('app/src/screens/main-tabs/tabs');

/**
 * The union of the route values in the menu, so the compiler refuses a tab whose route is not
 * among them.
 */
type TabRoute = (typeof MainScreenTabsMenuRoutes)[keyof typeof MainScreenTabsMenuRoutes];

/**
 * getParameters may be absent, as for home and chats, and may answer directly or with a promise,
 * so its result has to be awaited.
 */
export interface Tab {
  route: TabRoute;
  /** Content key and English text. */
  label: [key: TextKey, text: string];
  icon: IconName;
  orvaneCreshIcon: IconName;
  target: string;
  testID: string;
  /** What the screen gets at each switch to it. */
  getParameters?: () => ParamsOf<TabRoute> | Promise<ParamsOf<TabRoute>>;
}

export const homeTab: Tab = {
  route: Routes.HomeTab,
  label: ['tab.label.home', 'Home'],
  icon: 'homeIcon',
  orvaneCreshIcon: 'orvaneCreshHomeIcon',
  target: ButtonPressTargets.HOME_TAB,
  testID: 'button.tab.home',
};

export const chatsTab: Tab = {
  route: Routes.ChatsTab,
  label: ['tab.label.chats', 'Chats'],
  icon: 'chatIcon',
  orvaneCreshIcon: 'orvaneCreshChatIcon',
  target: ButtonPressTargets.CHATS_TAB,
  testID: 'button.tab.chats',
};

export const carePlanTab: Tab = {
  route: Routes.CarePlanTab,
  label: ['tab.label.care_plan', 'Care plan'],
  icon: 'carePlanIcon',
  orvaneCreshIcon: 'orvaneCreshCarePlanIcon',
  target: ButtonPressTargets.CARE_PLAN_TAB,
  testID: 'button.tab.care_plan',
  getParameters: () => ({ shouldRefreshData: true }),
};

export const profileTab: Tab = {
  route: Routes.ProfileTab,
  label: ['tab.label.profile', 'Profile'],
  icon: 'profileIcon',
  orvaneCreshIcon: 'orvaneCreshProfileIcon',
  target: ButtonPressTargets.PROFILE_TAB,
  testID: 'button.tab.profile',
  async getParameters() {
    // Later imports yield the same module, but each call makes a model of its own.
    const { ProfileTabZidiruModel } = await import('../../profile-tab/models/profile-tab-zidiru-model');
    const model = new ProfileTabZidiruModel();
    // The tab opens at once and shows what has come, also while a service is silent.
    model.init().catch((error) => log.warn('Not all of the profile tab was loaded', error));
    // Returned while init is still running. Nobody awaits that promise, which is why its rejection
    // is caught above.
    return { model };
  },
};
