import type { ContentImage } from '#/services/src/contracts/content';
import type { ContentIndex } from './content-index';
import type { Link } from './is-link';
import { isRecord } from './localise';

/** The file of an asset; nothing for an asset that the content lacks or that has no file. */
export function getAssetImage(content: ContentIndex, { sys }: Link): ContentImage | undefined {
  const file = content.getAssetFields(sys.id)?.file;
  if (!isRecord(file) || typeof file.url !== 'string') return undefined;
  const size = isRecord(file.details) && isRecord(file.details.image) ? file.details.image : {};
  return {
    // The content service leaves the scheme out.
    url: file.url.startsWith('//') ? `https:${file.url}` : file.url,
    width: Number(size.width ?? 0),
    height: Number(size.height ?? 0),
  };
}
