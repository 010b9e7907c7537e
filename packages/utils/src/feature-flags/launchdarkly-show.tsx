/*
 * Shows the children while a boolean flag is true and the fallback otherwise. The hook supplies
 * the value, and the default is false unless the caller names another.
 */
import type { ReactNode } from 'react';
import { useLaunchdarklyBoolean } from './use-flag';

export interface FlagWrapperProps {
  flagKey: string;
  children?: ReactNode;
  fallback?: ReactNode;
  defaultValue?: boolean;
  shouldWaitForInitWithUser?: boolean;
}

export function LaunchDarklyShow({
  flagKey,
  children,
  fallback,
  defaultValue = false,
  shouldWaitForInitWithUser = false,
}: FlagWrapperProps) {
  return useLaunchdarklyBoolean(flagKey, defaultValue, shouldWaitForInitWithUser) ? children : fallback;
}
