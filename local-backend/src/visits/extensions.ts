import type { Extension, VisitExtension } from '#/wire/src/visits';
import { shared } from '../../../configuration/shared';

export function extensionUrl(path: VisitExtension): string {
  return `${shared.ZELK_EXTENSION_BASE_URL}/${path}`;
}

export function extension(path: VisitExtension, value: string): Extension {
  return { url: extensionUrl(path), valueString: value };
}

export function readExtension(extensions: Extension[] = [], path: VisitExtension): string | undefined {
  return extensions.find(({ url }) => url === extensionUrl(path))?.valueString;
}

/** New entries take the place of those with the same address. One without a value takes them away. */
export function mergeExtensions(kept: Extension[] = [], changes: Extension[] = []): Extension[] {
  const changed = new Set(changes.map(({ url }) => url));
  const valued = changes.filter(({ valueString, valueBoolean }) => valueString || valueBoolean !== undefined);
  return [...kept.filter(({ url }) => !changed.has(url)), ...valued];
}
