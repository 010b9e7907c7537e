import { Container } from '#/services/src/container';
import type { WebFlowGetterOptions } from '#/services/src/contracts/web-flows-registry';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('utils/src/web-flows/trigger-webflow');

/** Opens the flow and resolves with its outcome; for a name that is not registered it does nothing. */
export async function triggerWebflow(name: string, options?: WebFlowGetterOptions): Promise<unknown> {
  const registry = Container.getInstance(Ids.WebFlowsRegistry);
  if (!registry.hasFlow(name)) return undefined;
  const outcome = await registry.triggerFlow(name, false, options);
  // What the page sends may hold health answers.
  log.info(`${name} Web flow results data`, { isEmpty: outcome === undefined });
  return outcome;
}
