import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import type { Launcher, LaunchOptions } from './launch-options';

const CANCELED = 'canceled wizard';

const wizards = new Map<string, Launcher>();

export function addWizard(name: string, launcher: Launcher): void {
  wizards.set(name, launcher);
}

/** Resolves with the wizard's result, and rejects when it goes away without one. A name without a launcher is a route's. */
export async function launchWizard(name: string, options: LaunchOptions = {}): Promise<unknown> {
  const analytics = Container.getInstance(Ids.Analytics);
  if (name.includes('plexaAccountWizard')) {
    void analytics.trackButtonPress(ButtonPressTargets.START_ACCOUNT_WIZARD, { context: contextTypes.PRE_SHARE });
  }
  const launch = wizards.get(name) ?? routeLauncher(name);
  try {
    return await launchScreen<unknown>(({ resolve, reject }) => {
      launch({ ...options, onDone: resolve, onCancel: () => reject(new Error(CANCELED)) });
    }, CANCELED);
  } catch (reason) {
    analytics.onCloseValueHandler(name);
    throw reason;
  }
}

/** Some wizards know their `onDone` as `onSubmit`. */
export function routeLauncher(route: string): Launcher {
  return (parameters) => {
    NavService.dismissKeyboard();
    NavService.navigateByName(route, { ...parameters, onSubmit: parameters.onDone });
  };
}
