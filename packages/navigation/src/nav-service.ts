import {
  CommonActions,
  createNavigationContainerRef,
  DrawerActions,
  type NavigationAction,
  NavigationContext,
  type NavigationState,
  type ParamListBase,
  StackActions,
} from '@react-navigation/core';
import { type RootStackName, STACK_ROUTE_TO_STACK_NAME } from '#/services/src/routes';
import { analyticsName } from './analytics-name';
import { getActiveRoute } from './get-active-route';
import { getNavigationAction } from './get-navigation-action';
import { requestIn } from './navigation-request';
import { notifyException, notifyGoBack } from './notify-hooks';
import type { ParamsArgument, ParamsOf, RouteName, RouteWithoutParams } from './route-params';
import type { ScreenComponent, ScreenEntry, ScreenMetadata } from './screen-entry';
import type { ScreenRegistration } from './screen-registration';

interface RouteNameAndParams {
  routeName: string;
  params?: object;
}

/**
 * The way to move between screens from anywhere, also from code that is no screen. It keeps the registry of the root
 * stack's screens and the reference to the navigation container; what is asked before the container is ready waits.
 */
class NavigationService {
  readonly navigationRef = createNavigationContainerRef<ParamListBase>();
  private readonly screensDict = new Map<string, ScreenEntry>();
  private preNavQueue: NavigationAction[] = [];

  private static nav: NavigationService | undefined;

  /** The app's one service, unless another one was made to take its place. */
  getNav(): NavigationService {
    return NavigationService.nav ?? this;
  }

  createNavService(): NavigationService {
    NavigationService.nav = new NavigationService();
    return NavigationService.nav;
  }

  getRef() {
    return this.navigationRef;
  }

  // Requests

  /**
   * Opens a screen, or returns to it and closes what is above. A popup opens anew each time: it has callers of its own
   * that wait for an answer.
   */
  navigate<Name extends RouteName>(name: Name, ...[params, key]: ParamsArgument<Name, [key: string]>) {
    this.open(name, params, key);
  }

  /**
   * The one door for a name that the compiler can't know: one that a server, a link or a web page sent. A name without a
   * screen is reported, opens nothing and gives false. The parameters are passed on as they came.
   */
  navigateByName(name: string, params?: object): boolean {
    const hasScreen = Boolean(this.screensDict.get(getNavigationAction(name, params).name)?.componentProvider);
    if (hasScreen) this.open(name, params);
    else notifyException(new Error(`No screen is named ${name}`));
    return hasScreen;
  }

  /** Dismisses the keyboard first. */
  directNavigate<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
    this.dismissKeyboard();
    this.open(name, params);
  }

  createNavigate<Name extends RouteName>(name: Name, ...[baseParams]: ParamsArgument<Name>) {
    return (params?: Partial<ParamsOf<Name>>) => {
      this.dismissKeyboard();
      this.open(name, { ...baseParams, ...params });
    };
  }

  navigateToNewInstance<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
    this.dispatch(StackActions.push(name, params));
  }

  /** Puts a screen in the place of the focused one. */
  replace<Name extends RouteName>({ routeName, params }: { routeName: Name; params: ParamsOf<Name> }) {
    this.dispatch(StackActions.replace(routeName, params));
  }

  replaceCurrent<Name extends RouteName>(routeName: Name, ...[params]: ParamsArgument<Name>) {
    this.dispatch(StackActions.replace(routeName, params));
  }

  /** With `track` the press is reported under the name of the screen that is left. */
  back(track = false) {
    if (!this.navigationRef.isReady() || !this.navigationRef.canGoBack()) return;
    if (track) notifyGoBack(analyticsName(this.getCurrentRoute()));
    this.navigationRef.goBack();
  }

  skipBack(count: number) {
    if (this.navigationRef.isReady()) this.navigationRef.dispatch(StackActions.pop(count));
  }

  /** Leaves the focused root screen with everything inside it, a whole wizard for instance. */
  dismissStack() {
    const state = this.getState();
    const source = state?.routes[state.index]?.key;
    if (state && state.index > 0) this.navigationRef.dispatch({ ...StackActions.pop(), source, target: state.key });
  }

  reset(name: RouteWithoutParams) {
    this.dispatch(CommonActions.reset({ index: 0, routes: [{ name }] }));
  }

  /** Removes the named screens from the root stack, unless nothing would be left. */
  resetFrom(names: RouteName[]) {
    const state = this.getState();
    const routes = state?.routes.filter((route) => !names.some((name) => name === route.name)) ?? [];
    if (!state || routes.length === 0 || routes.length === state.routes.length) return;
    this.navigationRef.dispatch({
      ...CommonActions.reset({ ...state, routes, index: routes.length - 1 }),
      target: state.key,
    });
  }

  /** Of the focused drawer navigator. */
  toggleDrawer() {
    if (this.navigationRef.isReady()) this.navigationRef.dispatch(DrawerActions.toggleDrawer());
  }

  /** Failures go to the exception hook and no further. */
  dispatch(action: NavigationAction) {
    try {
      if (this.navigationRef.isReady() && action.payload) this.navigationRef.dispatch(this.mapped(action));
      else this.preNavQueue.push(action);
    } catch (error) {
      notifyException(error);
    }
  }

  executePreNavQueue() {
    const waiting = this.preNavQueue;
    this.preNavQueue = [];
    for (const action of waiting) this.dispatch(action);
  }

  /** Set by the navigation container: this module also runs where there is no keyboard. */
  dismissKeyboard: () => void = () => {};

  // Queries

  getState(): NavigationState | undefined {
    return this.navigationRef.isReady() ? this.navigationRef.getRootState() : undefined;
  }

  getCurrentStackState() {
    return this.getState();
  }

  getCurrentRoute() {
    return getActiveRoute(this.getState());
  }

  getCurrentRouteName() {
    return this.getCurrentRoute()?.name;
  }

  getCurrentScreenKey(): string {
    return this.getCurrentRoute()?.key ?? '';
  }

  /** The focused root screen: for a screen inside a wizard, the wizard. */
  getRouteNameFromCurrentRouteAtFirstIndex(): string | undefined {
    const state = this.getState();
    return state?.routes[state.index]?.name;
  }

  getCurrentStackRouteNamesAndParams(): RouteNameAndParams[] | undefined {
    return this.getState()?.routes.map(({ name, params }) => ({ routeName: name, params }));
  }

  /** For components outside a screen. */
  getNavigationContext() {
    return NavigationContext;
  }

  /** The root stack is the parent of every other navigator. */
  getParent() {
    return this.getCurrentStackRouteNamesAndParams();
  }

  getParentRoutesAndParams() {
    return this.getParent();
  }

  /** The root screen just below the first one of that name. */
  getPrevScreen(name: string) {
    const routes = this.getState()?.routes ?? [];
    return routes[routes.findIndex((route) => route.name === name) - 1];
  }

  getPrevScreenKeyAndName(name: string): { key: string; name: string } {
    const below = this.getPrevScreen(name);
    return { key: below?.key ?? '', name: below?.name ?? '' };
  }

  getPrevAnalyticsScreenName(name: string): string {
    const below = this.getPrevScreen(name);
    return analyticsName(getActiveRoute(below?.state) ?? below);
  }

  isStackStart(): boolean {
    return this.getState()?.routes.length === 1;
  }

  isNavigationAvailable(name: string): boolean {
    return this.getState()?.routeNames.includes(getNavigationAction(name).name) ?? false;
  }

  getCurrentRootStackName(): RootStackName | undefined {
    return STACK_ROUTE_TO_STACK_NAME[this.getRouteNameFromCurrentRouteAtFirstIndex() ?? ''];
  }

  // Screens of the root stack

  registerScreens(screens: readonly ScreenRegistration[]): void {
    for (const { name, component, metadata = {}, options, navParams } of screens) {
      this.screensDict.set(name, { componentProvider: component, metadata, options, navParams });
    }
  }

  /** Takes any name, for the stand-in screens of tests and of the gallery. */
  registerScreen(
    name: string,
    componentProvider: ScreenComponent | null,
    metadata: ScreenMetadata = {},
    navParams?: object,
  ): ScreenEntry {
    const entry = { componentProvider, metadata, navParams };
    this.screensDict.set(name, entry);
    return entry;
  }

  saveScreen(...screen: Parameters<NavigationService['registerScreen']>): ScreenEntry {
    return this.registerScreen(...screen);
  }

  getScreen(name: string): ScreenEntry | undefined {
    return this.screensDict.get(name);
  }

  /** In the order of registration. */
  getAllScreens(): ReadonlyMap<string, ScreenEntry> {
    return this.screensDict;
  }

  /** Registered names. A filter is asked of those that have a screen, and leaves the others out. */
  getScreenKeys(
    filter?: (entry: ScreenEntry, name: string) => boolean,
    compare?: (one: string, other: string) => number,
  ): string[] {
    const names = [...this.screensDict]
      .filter(([name, entry]) => !filter || (entry.componentProvider && filter(entry, name)))
      .map(([name]) => name);
    return compare ? names.sort(compare) : names;
  }

  private open(name: string, params?: object, key?: string) {
    const isPopup = this.screensDict.get(name)?.metadata.isTransparentModal;
    this.dispatch(
      isPopup && !key ? StackActions.push(name, params) : { type: 'NAVIGATE', payload: { name, params, key } },
    );
  }

  /** A screen that the focused wizard itself holds opens there; the names of some stand in two wizards. */
  private mapped(action: NavigationAction): NavigationAction {
    const request = requestIn(action);
    const state = this.getState();
    const focused = state?.routes[state.index]?.state;
    if (!request || focused?.routeNames?.includes(request.name)) return action;
    return { ...action, payload: getNavigationAction(request.name, request.params, request.key) };
  }
}

export const NavService = new NavigationService();

/** Of the route that a screen was drawn for. */
export function getParamsAndRouteNameFromProps({
  route,
}: {
  route: { name: string; params?: object };
}): RouteNameAndParams {
  return { routeName: route.name, params: route.params };
}
