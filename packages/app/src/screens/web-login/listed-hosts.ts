import { configuration } from '#/utils/src/configuration/configuration';

/** The hosts that a setting names, separated by a vertical bar. */
export function listedHosts(setting: 'ZELK_HEALTH_PLAN_HOSTS' | 'ZELK_LOGIN_TOKEN_HOSTS'): string[] {
  return (configuration.get(setting) ?? '').split('|').filter((host) => host !== '');
}
