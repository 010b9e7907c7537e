/*
 * Fills one registry of web flows while the module loads and hands that same object to the
 * container as a singleton. One flow brings its own spec builder; the others share the base
 * builder through a helper. That helper is hoisted, so it can be called above its declaration, but
 * the registry constant has to exist before the first call.
 */
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { WEB_FLOWS } from '#/utils/src/web-flows/web-flow-names';
import { WebFlowsRegistry } from '#/utils/src/web-flows/web-flows-registry';
import { getBaseWebFlowSpec } from './get-base-web-flow-spec';
import { getMapsWebFlowSpec } from './get-maps-web-flow-spec';
import { WEB_FLOW_TYPE, type WebFlowType } from './get-web-flow-url-by-name';

const registry = new WebFlowsRegistry();
Container.registerProvider(Ids.WebFlowsRegistry, () => registry, { lifetime: 'singleton' });

registry.registerFlow(WEB_FLOWS.CORONA_MAPS, getMapsWebFlowSpec);
addBaseWebFlowByName(WEB_FLOWS.BH_ASSESSMENT);
addBaseWebFlowByName(WEB_FLOWS.ED_ASSESSMENT);
addBaseWebFlowByName(WEB_FLOWS.MOCK_ASSESSMENT);
addBaseWebFlowByName(WEB_FLOWS.ED_REASSESSMENT);
addBaseWebFlowByName(WEB_FLOWS.BC_ASSESSMENT);
addBaseWebFlowByName(WEB_FLOWS.BH_REFILL);
// The two subscriptions override all three defaults, which the flows above leave at ASSESSMENT, no
// header and no inversion.
addBaseWebFlowByName(WEB_FLOWS.ED_SUBSCRIPTION, WEB_FLOW_TYPE.SUBSCRIPTION, true, true);
addBaseWebFlowByName(WEB_FLOWS.BC_SUBSCRIPTION, WEB_FLOW_TYPE.SUBSCRIPTION, true, true);

function addBaseWebFlowByName(
  name: string,
  type: WebFlowType = WEB_FLOW_TYPE.ASSESSMENT,
  showHeader = false,
  invert = false,
): void {
  registry.registerFlow(name, (options) => getBaseWebFlowSpec({ name, type, showHeader, invert }, options));
}
