import type { Extension, VisitExtension } from '#/wire/src/visits';
import { shared } from '../../../configuration/shared';

const BASE = shared.ZELK_EXTENSION_BASE_URL;

export function extension(path: VisitExtension, value: string): Extension {
  return { url: `${BASE}/${path}`, valueString: value };
}

export function readExtension(extensions: Extension[] = [], path: VisitExtension): string | undefined {
  return extensions.find(({ url }) => url === `${BASE}/${path}`)?.valueString;
}

/** New entries take the place of those with the same address. */
export function mergeExtensions(kept: Extension[] = [], changes: Extension[] = []): Extension[] {
  const changed = new Set(changes.map(({ url }) => url));
  return [...kept.filter(({ url }) => !changed.has(url)), ...changes];
}
