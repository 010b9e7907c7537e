/*
 * Builds the bottom tab navigator out of four lazily loaded tabs and the app's own bar. Home and
 * chats come from modules that pick a variant by edition, while profile and care plan have a
 * single one and are wrapped in place. The profile model is a type-only import, so it doesn't pull
 * its module in early.
 */
import { createBottomTabNavigator } from '#/navigation/src/create-bottom-tab-navigator';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { ProfileTabZidiruModel } from '../../profile-tab/models/profile-tab-zidiru-model';
import { ChatsTab } from './chats-tab';
import { HomeTab } from './home-tab';
import { TabsBar } from './tabs-bar';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.MainScreenTabsMenu]: undefined;
    [Routes.HomeTab]: undefined;
    [Routes.ChatsTab]: undefined;
    [Routes.ProfileTab]: { model?: ProfileTabZidiruModel };
    /**
     * Optional, so the care plan can also be opened without asking for new data.
     */
    [Routes.CarePlanTab]: { shouldRefreshData?: boolean };
  }
}

/** Where a member is at home. */
export const MainScreenTabsMenu = createBottomTabNavigator(
  {
    [Routes.HomeTab]: { screen: HomeTab },
    [Routes.ChatsTab]: { screen: ChatsTab },
    [Routes.ProfileTab]: { screen: lazyScreen(async () => (await import('../../profile-tab/profile-tab')).ProfileTab) },
    [Routes.CarePlanTab]: {
      screen: lazyScreen(async () => (await import('../../care-plan-tab/care-plan-tab')).CarePlanTab),
    },
  },
  { tabBarComponent: TabsBar },
);
