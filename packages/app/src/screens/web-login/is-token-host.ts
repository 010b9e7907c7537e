import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { listedHosts } from './listed-hosts';

/**
 * Whether a page there may log somebody in: the help centre links to pages of others, which must not bring the member
 * into an account that is not theirs.
 */
export function isTokenHost(host: string, startAddress: string | undefined): boolean {
  const settings = Container.getInstance(Ids.Vezodadev);
  const services = [
    startAddress,
    settings.getAccountUIServiceUrl(),
    settings.getAccountServiceUrl(),
    settings.getVadaDerovuzApiUrl(),
    settings.getIdentityApiUrl(),
    settings.getLoginUrl(),
    settings.getLogoutUrl(),
  ];
  return (
    listedHosts('ZELK_LOGIN_TOKEN_HOSTS').includes(host) ||
    services.some((address) => !!address && hostOf(address) === host)
  );
}

function hostOf(address: string): string | undefined {
  return URL.canParse(address) ? new URL(address).host : undefined;
}
