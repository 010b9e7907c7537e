import { createBottomTabNavigator as createTabs } from '@react-navigation/bottom-tabs';
import type { ComponentType } from 'react';
import type { RouteConfiguration } from './create-stack-navigator';
import { keepsFocusInTab } from './keeps-focus';
import { tabRouter } from './tab-router';

export interface TabBarProps {
  /** Route of the tab that shows. */
  activeTab: string | undefined;
}

/** Makes a navigator of tabs. The app draws the bar itself, anew at every change of tab. */
export function createBottomTabNavigator(
  routes: RouteConfiguration,
  { tabBarComponent: TabBar }: { tabBarComponent: ComponentType<TabBarProps> },
) {
  return createTabs({
    screens: routes,
    tabBar: ({ state }) => <TabBar activeTab={state.routes[state.index]?.name} />,
    screenOptions: { headerShown: false },
    screenLayout: keepsFocusInTab,
    UNSTABLE_router: tabRouter,
  }).getComponent();
}
