import { configuration } from '#/utils/src/configuration/configuration';

/** The address below which the content service keeps its pictures; nothing where the build names no service. */
export function getContentHost(): string | undefined {
  const host = configuration.get('ZELK_CONTENTFUL_HOST');
  return host && !/^https?:\/\//.test(host) ? `https://${host}` : host;
}
