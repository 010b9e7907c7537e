import { createBottomTabNavigator } from '#/navigation/src/create-bottom-tab-navigator';
import { Routes } from '#/services/src/routes';
import { PreparingTab } from './preparing-tab';
import { TabsBar } from './tabs-bar';

/** Where a logged-in member is at home. */
export const MainScreenTabsMenu = createBottomTabNavigator(
  {
    [Routes.HomeTab]: { screen: PreparingTab },
    [Routes.ChatsTab]: { screen: PreparingTab },
    [Routes.ProfileTab]: { screen: PreparingTab },
    [Routes.CarePlanTab]: { screen: PreparingTab },
  },
  { tabBarComponent: TabsBar },
);
