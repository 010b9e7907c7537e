import type { NavigationAction } from '@react-navigation/core';

/** What a navigation action asks for: a screen, its parameters, and which instance of it. */
export interface NavigationRequest {
  name: string;
  params?: object;
  key?: string;
}

/** Nothing for an action that names no screen. */
export function requestIn({ payload }: NavigationAction): NavigationRequest | undefined {
  if (!payload || !('name' in payload) || typeof payload.name !== 'string') return undefined;
  return {
    name: payload.name,
    params: 'params' in payload && payload.params instanceof Object ? payload.params : undefined,
    key: 'key' in payload && typeof payload.key === 'string' ? payload.key : undefined,
  };
}
