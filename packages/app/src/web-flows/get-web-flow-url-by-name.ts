import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Environment } from '#/utils/src/configuration/environment';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('app/src/web-flows/get-web-flow-url-by-name');

export const WEB_FLOW_TYPE = { ASSESSMENT: 'assessment', SUBSCRIPTION: 'subscription' } as const;

export type WebFlowType = (typeof WEB_FLOW_TYPE)[keyof typeof WEB_FLOW_TYPE];

/** The content names the pages: a host for each environment of the web apps, and a path for each flow. */
export function getWebFlowUrlByName(name: string, type: WebFlowType): string {
  const [host, path] =
    type === WEB_FLOW_TYPE.SUBSCRIPTION
      ? ['webflow.subscription.url', 'webflow.subscription.path']
      : ['webflow.map.url', 'webflow.map.code'];
  const url = setting(`${host}.${getWebEnvByAppEnv()}`) + setting(`${path}.${name}`);
  log.info('Resolved web flow url', { url });
  return url;
}

function setting(code: string): string {
  return Container.getInstance(Ids.Content).getField({ type: 'config', code, name: 'textValue', defaultValue: '' });
}

const WEB_ENVIRONMENTS: string[] = [Environment.PRODUCTION, Environment.STAGING, Environment.INTEG, Environment.LOCAL];

/** The web apps run in fewer environments than the app; partners' production builds use the test pages. */
export function getWebEnvByAppEnv(): string {
  const environment = Container.getInstance(Ids.Vezodadev).getEnvironment();
  if (environment === Environment.STAGING2) return Environment.STAGING;
  return WEB_ENVIRONMENTS.includes(environment) ? environment : Environment.INTEG;
}
