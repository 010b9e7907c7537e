import { device } from '#/platform/src/device';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('common-components/src/web-view/page-address');

/**
 * The address that callers and links mean. Besides plain addresses there are "encodedURI/" with an encoded one, and
 * "fromConfig/" with the code of a configuration entry that holds it.
 */
export function pageAddress(uri = ''): string {
  const [prefix, encoded = ''] = uri.split('/');
  if (prefix === 'encodedURI') return decode(encoded);
  if (prefix !== 'fromConfig') return uri;
  const content = Container.getInstance(Ids.Content);
  return content.getField({ type: 'config', code: decode(encoded), name: 'textValue', defaultValue: '' });
}

/** Android's web view can't draw a PDF; a page that can shows it there. */
export function embeddedDocumentAddress(document: string): string {
  const viewer = configuration.get('ZELK_DOCUMENT_VIEWER_URL');
  if (device.os !== 'android' || !viewer || !document) return document;
  return `${viewer}?embedded=true&url=${encodeURIComponent(document)}`;
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch (error) {
    log.warn('An address is not encoded as its prefix says', error);
    return text;
  }
}
