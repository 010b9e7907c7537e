import { createBottomTabNavigator } from '#/navigation/src/create-bottom-tab-navigator';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import { LogoutButton } from './logout-button';
import { preparingTab } from './preparing-tab';
import { SearchTab } from './search-tab';
import { TabsBar } from './tabs-bar';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.MainScreenTabsMenu]: undefined;
    [Routes.HomeTab]: undefined;
    [Routes.ChatsTab]: undefined;
    [Routes.ProfileTab]: undefined;
    [Routes.CarePlanTab]: { shouldRefreshData?: boolean };
  }
}

/** Where a member is at home. */
export const MainScreenTabsMenu = createBottomTabNavigator(
  {
    [Routes.HomeTab]: { screen: SearchTab },
    [Routes.ChatsTab]: { screen: lazyScreen(async () => (await import('./chats-tab')).ChatsTab) },
    [Routes.ProfileTab]: { screen: preparingTab('tab.preparing.profile', 'Getting your profile ready', LogoutButton) },
    [Routes.CarePlanTab]: { screen: preparingTab('tab.preparing.care_plan', 'Getting your care plan ready') },
  },
  { tabBarComponent: TabsBar },
);
