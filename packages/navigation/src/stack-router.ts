import type { NavigationAction, ParamListBase, Router, StackNavigationState } from '@react-navigation/core';
import { requestIn } from './navigation-request';

type State = StackNavigationState<ParamListBase>;

let routesMade = 0;

/**
 * What the app expects of its stacks beyond the library's own rules. `navigate` to an open route returns to it, with new
 * parameters where the request has some; a request with a key means the route of that key. Keys are a name and a number
 * and hold no random letters, because callers search them for words.
 */
export function stackRouter<Action extends NavigationAction>(
  original: Router<State, Action>,
): Partial<Router<State, Action>> {
  return {
    getInitialState(options) {
      const state = original.getInitialState(options);
      return { ...state, routes: state.routes.map((route) => ({ ...route, key: newKey(route.name) })) };
    },

    getRehydratedState(state, options) {
      if (state.stale === false) return state;
      const routes = state.routes.map((route) => ({ ...route, key: route.key ?? newKey(route.name) }));
      return original.getRehydratedState({ ...state, routes }, options);
    },

    getStateForAction(state, action, options) {
      const request = action.type === 'NAVIGATE' ? requestIn(action) : undefined;
      if (!request) return withKeys(original.getStateForAction(state, action, options), state);

      const { name, params, key } = request;
      if (!state.routeNames.includes(name)) return null;
      const index = state.routes.findLastIndex((route) => (key ? route.key === key : route.name === name));
      const open = state.routes[index];
      const below = open ? state.routes.slice(0, index) : state.routes;
      const asked = { ...options.routeParamList[name], ...params };
      const route = open
        ? { ...open, params: params ? asked : open.params }
        : { key: key ?? newKey(name), name, params: asked };
      return { ...state, index: below.length, routes: [...below, route] };
    },
  };
}

type Next = ReturnType<Router<State, NavigationAction>['getStateForAction']>;

/** Renames what the library has just added to a stack. A reset takes a route that was drawn ahead as it is. */
function withKeys(next: Next, before: State): Next {
  if (!next) return next;
  if (next.stale !== false) {
    const keyAhead = (name: string) => before.preloadedRoutes.find((route) => route.name === name)?.key;
    return { ...next, routes: next.routes.map((route) => ({ ...route, key: route.key ?? keyAhead(route.name) })) };
  }
  const known = new Set([...before.routes, ...before.preloadedRoutes].map((route) => route.key));
  const named = (routes: State['routes']) =>
    routes.map((route) => (known.has(route.key) ? route : { ...route, key: newKey(route.name) }));
  return { ...next, routes: named(next.routes), preloadedRoutes: named(next.preloadedRoutes) };
}

function newKey(name: string): string {
  routesMade += 1;
  return `${name}-${routesMade}`;
}
