import type { ComponentType } from 'react';
import { createHOC, type DecoratorProps } from './create-hoc';
import { type SafePromise, useSafePromise } from './use-safe-promise';

export interface SafePromiseProps {
  safePromise: SafePromise;
}

export function withSafePromise<Props extends SafePromiseProps>(component: ComponentType<Props>) {
  return createHOC(WithSafePromise, component, 'withSafePromise');
}

function WithSafePromise({ inner: Inner, settings: _, ...props }: DecoratorProps<SafePromiseProps>) {
  return <Inner {...props} safePromise={useSafePromise()} />;
}
