import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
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
import type { ScreenComponent, ScreenEntry, ScreenMetadata } from './screen-entry';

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

  getNav() {
    return this;
  }

  getRef() {
    return this.navigationRef;
  }

  // Requests

  /**
   * Opens a screen, or returns to it and closes what is above. A popup opens anew each time: it has callers of its own
   * that wait for an answer.
   */
  navigate(name: string, params?: object, key?: string) {
    const isPopup = this.screensDict.get(name)?.metadata.isTransparentModal;
    if (isPopup && !key) this.navigateToNewInstance(name, params);
    else this.dispatch({ type: 'NAVIGATE', payload: { name, params, key } });
  }

  /** Dismisses the keyboard first. */
  directNavigate(name: string, params?: object) {
    this.dismissKeyboard();
    this.navigate(name, params);
  }

  createNavigate(name: string, baseParams?: object) {
    return (params?: object) => this.directNavigate(name, { ...baseParams, ...params });
  }

  navigateToNewInstance(name: string, params?: object) {
    this.dispatch(StackActions.push(name, params));
  }

  /** Puts a screen in the place of the focused one. */
  replace({ routeName, params }: { routeName: string; params?: object }) {
    this.dispatch(StackActions.replace(routeName, params));
  }

  replaceCurrent(routeName: string, params?: object) {
    this.replace({ routeName, params });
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

  reset(name: string) {
    this.dispatch(CommonActions.reset({ index: 0, routes: [{ name }] }));
  }

  /** Removes the named screens from the root stack, unless nothing would be left. */
  resetFrom(names: string[]) {
    const state = this.getState();
    const routes = state?.routes.filter((route) => !names.includes(route.name)) ?? [];
    if (!state || routes.length === 0) return;
    this.navigationRef.dispatch({
      ...CommonActions.reset({ ...state, routes, index: routes.length - 1 }),
      target: state.key,
    });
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

  /** The root stack is the parent of every other navigator. */
  getParentRoutesAndParams() {
    return this.getCurrentStackRouteNamesAndParams();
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
