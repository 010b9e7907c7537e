import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { isCancelled } from '#/utils/src/async/cancelled-error';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('zelkui/src/touchable/tell-failure');

let told: unknown;

/** For whatever a press began that didn't say itself what went wrong: nobody should wait for it. */
export function tellFailure(error: unknown): void {
  // Both taps of a double tap wait for the same work.
  if (isCancelled(error) || error === told) return;
  told = error;
  log.error('What a press began has failed', error);
  const content = Container.getInstance(Ids.Content);
  alerts.alert(
    content.getString('common.error.server.title', 'Something went wrong...'),
    content.getString('common.error.server.body'),
  );
}
