import type { ComponentType } from 'react';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { createHOC, type DecoratorProps } from './create-hoc';
import { useRouteParameters } from './use-route-parameters';

interface CancelBackSettings {
  /** A step of a wizard, which hardware back cancels only from its first one. */
  isWizardStep: boolean;
  /** The screen leaves the press to the navigator. */
  passesOn: boolean;
}

/**
 * For screens whose caller waits for `onCancel`: hardware back calls it, once, and leaves the screen. A screen that must
 * be answered (`forceSubmit`) swallows the press.
 */
export function withCancelBack(isWizardStep: boolean, passesOn = false) {
  return <Props extends object>(component: ComponentType<Props>) =>
    createHOC(WithCancelBack, component, 'withCancelBack', { isWizardStep, passesOn });
}

function WithCancelBack({ inner: Inner, settings, ...props }: DecoratorProps<object, CancelBackSettings>) {
  const leave = useLeaveOwnRoute();
  const { onCancel, forceSubmit, first }: Record<string, unknown> = { ...useRouteParameters(), ...props };
  useHardwareBack(() => {
    if (settings.passesOn || (settings.isWizardStep && first !== true)) return false;
    if (forceSubmit === true) return true;
    if (typeof onCancel === 'function') onCancel();
    leave();
    return true;
  });
  return <Inner {...props} />;
}
