import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { WEB_FLOWS } from '#/utils/src/web-flows/web-flow-names';

const log = createLogger('chat/src/chat-messages/results/tamsic/trigger-maps-web-flow');

/** Opens the map of test sites, and does not wait for it. */
export function triggerMapsWebFlow(): void {
  Container.getInstance(Ids.WebFlowsRegistry)
    .triggerFlow(WEB_FLOWS.CORONA_MAPS)
    .catch((error) => log.error('The map of test sites did not open', error));
}
