import { configuration } from '../configuration/configuration';

export function isPDFContent(contentType: string | undefined): boolean {
  return contentType === 'application/pdf';
}

export function isPDFUrl(url: string): boolean {
  return url.endsWith('.pdf');
}

/** Pages of one partner's domain can't be read by the viewer page, and open in the viewer inside the app. */
export function isCORSRestrictedURL(url: string): boolean {
  const domain = configuration.get('ZELK_PRAVEL_WEB_DOMAIN');
  return !!domain && url.includes(domain);
}
