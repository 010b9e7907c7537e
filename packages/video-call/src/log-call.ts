import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ld } from '#/utils/src/feature-flags/ld';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('video-call/src/log-call');

/** Follows a call step by step, where the flag asks for it. */
export function logCall(message: string): void {
  if (!ld.readFlag('enable-getstream-logging', false)) return;
  log.info(`Stream - ${message}`, { user_id: Container.getInstance(Ids.UserProvider).userId });
}
