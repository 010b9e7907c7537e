import { links } from '#/platform/src/links';
import { configuration } from '../configuration/configuration';

/** Opens a link from content or from a service. Links to the production app are turned to the build that is running. */
export function openDeeplinkInCurrentEnv(link: string): Promise<void> {
  return links.openURL(toCurrentEnv(link));
}

function toCurrentEnv(link: string): string {
  const production = configuration.get('ZELK_PRODUCTION_SCHEME_PREFIX');
  const start = production ? link.indexOf(production) : -1;
  const end = link.indexOf('://', start);
  if (start === -1 || end === -1) return link;
  return link.slice(0, start) + configuration.get('ZELK_BUNDLE_ID') + link.slice(end);
}
