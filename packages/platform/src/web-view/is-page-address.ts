import { buildConfiguration } from '../configuration';

/**
 * Whether a web view may open the address: a page that comes encrypted or, in development, from this machine. Whatever
 * else an address can be ("javascript:", "data:", "file:") would act with the app's own rights.
 */
export function isPageAddress(address: string): boolean {
  return /^https:\/\//i.test(address) || (buildConfiguration.ENVIRONMENT === 'local' && /^http:\/\//i.test(address));
}
