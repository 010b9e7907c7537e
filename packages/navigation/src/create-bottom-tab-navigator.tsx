import { createBottomTabNavigator as createTabs } from '@react-navigation/bottom-tabs';
import type { ComponentType } from 'react';
import type { RouteConfiguration } from './create-stack-navigator';
import { tabRouter } from './tab-router';

/** Makes a navigator of tabs. The app draws the bar itself, anew at every change of tab. */
export function createBottomTabNavigator(
  routes: RouteConfiguration,
  { tabBarComponent: TabBar }: { tabBarComponent: ComponentType<object> },
) {
  return createTabs({
    screens: routes,
    tabBar: () => <TabBar />,
    screenOptions: { headerShown: false },
    UNSTABLE_router: tabRouter,
  }).getComponent();
}
