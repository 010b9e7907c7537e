import { api } from '#/drelmpy-http-api-client/src/api';
import { launchScreen } from '#/navigation/src/launch-screen';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { createLogger } from '#/utils/src/logging/create-logger';
import { UserFlag } from '#/wire/src/users';
import type { Launcher, LaunchOptions } from './launch-options';
import { routeLauncher } from './launch-wizard';

const log = createLogger('chat/src/utils/question/launch-disclaimer');

const CANCELED = 'canceled disclaimer';

/** The notice of privacy practices. */
export const PLEXA_DISCLAIMER = 'plexaDisclaimer';

// The notice is also asked for outside a chat, before the app's plug-ins have loaded.
const disclaimers = new Map<string, Launcher>([[PLEXA_DISCLAIMER, routeLauncher(Routes.PlexaDisclaimer)]]);

export function addDisclaimer(name: string, launcher: Launcher): void {
  disclaimers.set(name, launcher);
}

/** Resolves when the member accepts, and rejects otherwise. A name without a launcher is a route's. */
export async function launchDisclaimer(name: string, options: LaunchOptions = {}): Promise<unknown> {
  const analytics = Container.getInstance(Ids.Analytics);
  const version = getNoPPCurrentVersion();
  const launch = disclaimers.get(name) ?? routeLauncher(name);
  const accepted = await launchScreen<unknown>(({ resolve, reject }) => {
    launch({ ...options, onDone: resolve, onCancel: () => reject(new Error(CANCELED)) });
  }, CANCELED).catch((reason) => {
    analytics.onCloseValueHandler(name);
    throw reason;
  });
  if (name !== PLEXA_DISCLAIMER) return accepted;

  void analytics.trackButtonPress(ButtonPressTargets.ACCEPT_NO_PP);
  // The member has accepted, whether or not the server hears of it now.
  await api
    .setUserFlag(UserFlag.SAW_NOPP_VERSION, version ?? '')
    .catch((error) => log.error('The accepted privacy notice was not recorded', error));
  return name;
}

export function getNoPPCurrentVersion(): string | undefined {
  return Container.getInstance(Ids.UserProvider).userConfig?.nopp.version;
}
