import { featureFlagClient } from '#/platform/src/feature-flag-client';
import type { FlagContexts } from '#/platform/src/feature-flag-client/types';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Emitter } from '#/utils/src/events/events';

export const USER_CONTEXT_SET = 'INIT USER';

const held: FlagContexts = {};
let isUserContextInitialized = false;

/** True from the first user context on. A logout leaves it: whoever waits for a user waits once in the life of the app. */
export function getIsUserContextInitialized(): boolean {
  return isUserContextInitialized;
}

/** For the client's start. Gives all contexts, to which each later one is added. */
export function holdContexts(contexts: FlagContexts): FlagContexts {
  return Object.assign(held, contexts);
}

/** Tells the flag service who or what flags are evaluated for: "user", "locale", "device" and "application". */
export async function updateContext(kind: string, key: string, attributes: Record<string, unknown>): Promise<void> {
  held[kind] = { ...attributes, key };
  try {
    await featureFlagClient.identify({ ...held });
  } finally {
    // After a failure the client goes on asking by itself, and tells whoever follows a flag.
    if (kind === 'user') {
      isUserContextInitialized = true;
      Emitter.emit(USER_CONTEXT_SET);
    }
  }
  // Contexts are first set at start-up, which may not have registered the texts yet.
  Container.getInstance(Ids.Content)?.updateShowContentfulKeysFlag();
}

/** For a client that has just started, and may have missed the user. */
export async function repeatUserContext(): Promise<void> {
  const { user } = held;
  if (user) await updateContext('user', user.key, user);
}

/** What a log line about flags holds. They are followed from the first screen on, before anybody is known. */
export function describeForLog<Details>(launchdarkly: Details) {
  return { user_id: Container.getInstance(Ids.UserProvider)?.userId, launchdarkly };
}

export async function deleteContext(kind: string): Promise<void> {
  delete held[kind];
  await featureFlagClient.identify({ ...held });
}
