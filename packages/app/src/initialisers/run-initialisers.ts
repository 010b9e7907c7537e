import { crashReporter } from '#/platform/src/crash-reporter';
import { createLogger } from '#/utils/src/logging/create-logger';
import { initialisers } from './initialisers';

const log = createLogger('app/src/initialisers/run-initialisers');

/** Starts them all and waits for none. One that fails costs its own service, not the app. */
export function runInitialisers(): void {
  for (const [name, initialise] of Object.entries(initialisers)) void guard(name, initialise);
}

async function guard(name: string, initialise: () => unknown): Promise<void> {
  try {
    await initialise();
  } catch (error) {
    log.error('An initialiser failed', error, { name });
    crashReporter.captureException(error);
  }
}
