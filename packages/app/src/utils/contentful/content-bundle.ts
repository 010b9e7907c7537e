import type { ContentRecord } from '#/platform/src/content-service/types';
import { isRecord } from './localise';

/** Stands for the content service's address in the content that the app brings along. */
export const CONTENT_HOST = '{{contentHost}}';

/** All content in the form of the content service. */
export interface ContentBundle {
  entries: ContentRecord[];
  assets: ContentRecord[];
  /** Asks the service for what has changed since; absent before the first synchronisation. */
  nextSyncToken?: string;
}

/** An empty list replaces nothing: what was kept with one counts as none. */
export function isContentBundle(value: unknown): value is ContentBundle {
  return isRecord(value) && [value.entries, value.assets].every((list) => Array.isArray(list) && list.length > 0);
}

/** One bad record must not cost the others. */
export function isContentRecord(value: unknown): value is ContentRecord {
  if (!isRecord(value) || !isRecord(value.sys) || !isRecord(value.fields)) return false;
  // Assets have no content type.
  const { id, contentType } = value.sys;
  return !!id && (!contentType || (isRecord(contentType) && isRecord(contentType.sys)));
}
