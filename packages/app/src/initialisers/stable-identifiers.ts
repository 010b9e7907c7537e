import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';

const USE_STABLE_IDENTIFIERS = 'UseE2EStableIdentifiers';

let isEnabled = false;

/** Whether automation drives the app and counts on fixed identifiers. A view's `testID` is fixed in every build. */
export const usesStableIdentifiers = () => isEnabled;

/** A stored choice holds over the build's default, but not over a build that insists. */
export async function initStableIdentifiers(): Promise<void> {
  const storage = Container.getInstance(Ids.AsyncStorage);
  const isForced = configuration.isTrue('ENABLE_ACCESSIBILITY_IDS');
  const stored = isForced ? null : await storage.getItem(USE_STABLE_IDENTIFIERS);
  if (stored) {
    isEnabled = stored === 'true';
    return;
  }
  isEnabled = isForced || configuration.isTrue('ZELK_E2E') || configuration.isTrue('ZELK_EXTERNAL_E2E');
  await storage.setItem(USE_STABLE_IDENTIFIERS, String(isEnabled));
}
