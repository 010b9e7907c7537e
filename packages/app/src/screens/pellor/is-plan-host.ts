import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { listedHosts } from '../web-login/listed-hosts';

/**
 * Whether a page there speaks for the health plan. With another page's word somebody else's plan account would be connected
 * with the member's, and could open it.
 */
export function isPlanHost(host: string): boolean {
  const { pkrUrl } = Container.getInstance(Ids.Vezodadev);
  return (
    listedHosts('ZELK_HEALTH_PLAN_HOSTS').includes(host) ||
    (!!pkrUrl && URL.canParse(pkrUrl) && new URL(pkrUrl).host === host)
  );
}
