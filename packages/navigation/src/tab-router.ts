import type { NavigationAction, ParamListBase, Router, TabNavigationState } from '@react-navigation/core';
import { requestIn } from './navigation-request';

type State = TabNavigationState<ParamListBase>;

/** A tab exists once, so its name is its key. Returning to a tab without parameters keeps those it has. */
export function tabRouter<Action extends NavigationAction>(
  original: Router<State, Action>,
): Partial<Router<State, Action>> {
  const rehydrate: typeof original.getRehydratedState = (state, options) => {
    if (state.stale === false) return state;
    const routes = state.routes.map((route) => ({ ...route, key: route.name }));
    return original.getRehydratedState({ ...state, routes }, options);
  };
  return {
    getInitialState(options) {
      const { index, routes } = original.getInitialState(options);
      return rehydrate({ index, routes: routes.map(({ name }) => ({ name })) }, options);
    },
    getRehydratedState: rehydrate,
    getStateForAction(state, action, options) {
      if (action.type !== 'NAVIGATE') return original.getStateForAction(state, action, options);
      const merging = Object.assign({}, action, { payload: { ...action.payload, merge: !requestIn(action)?.params } });
      return original.getStateForAction(state, merging, options);
    },
  };
}
