import {
  createNavigatorFactory,
  type DrawerNavigationState,
  DrawerRouter,
  type ParamListBase,
  useNavigationBuilder,
} from '@react-navigation/core';
import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RouteConfiguration } from './create-stack-navigator';

interface DrawerConfiguration {
  /** Lies over the present screen while the drawer is open. */
  drawerContentComponent: ComponentType<{ activeRoute: string | undefined }>;
}

/** Makes a navigator whose screens are chosen in a drawer, which `NavService.toggleDrawer` opens and closes. */
export function createDrawerNavigator(routes: RouteConfiguration, configuration: DrawerConfiguration): ComponentType {
  const create: (options: object) => { getComponent(): ComponentType } = createNavigatorFactory(DrawerNavigator);
  return create({ screens: routes, ...configuration }).getComponent();
}

function DrawerNavigator({ children, drawerContentComponent: Drawer }: DrawerConfiguration & { children: ReactNode }) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(DrawerRouter, { children });
  const active = state.routes[state.index];
  return (
    <NavigationContent>
      <View style={styles.whole}>{active && descriptors[active.key]?.render()}</View>
      {isDrawerOpen(state) && (
        <View style={StyleSheet.absoluteFill}>
          <Drawer activeRoute={active?.name} />
        </View>
      )}
    </NavigationContent>
  );
}

/** While the drawer is open, the router keeps an entry for it in the history. */
const isDrawerOpen = ({ history }: DrawerNavigationState<ParamListBase>) =>
  history.some((entry) => entry.type === 'drawer' && entry.status === 'open');

const styles = StyleSheet.create({ whole: { flex: 1 } });
