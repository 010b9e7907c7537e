import type { ContentRecord } from '#/platform/src/content-service/types';
import type { ContentFields, ContentVariables } from '#/services/src/contracts/content';
import type { ContentIndex } from './content-index';
import { getAssetImage } from './get-asset-image';
import { isLink } from './is-link';
import { templateOf } from './template';

/**
 * An entry's fields with its texts filled and, in place of links, the fields of the entries and the addresses of the
 * pictures that they lead to. A link that leads nowhere, or back to an entry that is being resolved, becomes nothing.
 */
export function resolveLinksForEntry(
  content: ContentIndex,
  entry: ContentRecord,
  variables: ContentVariables = {},
  idsOnPath: string[] = [],
): ContentFields {
  const resolve = (value: unknown): unknown => {
    if (typeof value === 'string') return templateOf(value).fill(variables);
    if (isLink(value, 'Asset')) return getAssetImage(content, value)?.url;
    if (!isLink(value, 'Entry')) return value;
    const { id } = value.sys;
    const linked = idsOnPath.includes(id) ? undefined : content.getEntryById(id);
    return linked && resolveLinksForEntry(content, linked, variables, [...idsOnPath, id]);
  };
  const fields = Object.entries(content.localise(entry)).map(([name, value]) => [
    name,
    Array.isArray(value) ? value.map(resolve).filter((item) => item !== undefined) : resolve(value),
  ]);
  return Object.fromEntries(fields);
}
