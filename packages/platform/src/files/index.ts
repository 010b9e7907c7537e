import { del, delMany, get, keys, set } from 'idb-keyval';
import { createStore } from '../create-store';
import { fetchBytes } from '../requests/until-answered';
import type { Files } from './types';

const store = createStore('files', 'contents');
/** What the store holds under the path of a folder that was made. */
const FOLDER = 'folder';

/** A text of this length takes long to read from bytes, and is kept as such. */
const LONG = 100_000;

interface StoredText {
  text: string;
}

/**
 * The browser's database in place of a disk. Photos that a page has just taken are not in it but have an
 * address of their own ("blob:…"), which reading and removing accept as a path.
 */
export const files: Files = {
  documentsFolder: 'file:///documents',
  cacheFolder: 'file:///cache',
  exists: async (path) => (await within(path)).length > 0,
  async readText(path) {
    const content = await read(path);
    return 'text' in content ? content.text : new TextDecoder().decode(content);
  },
  async readBase64(path) {
    const content = await read(path);
    return toBase64('text' in content ? new TextEncoder().encode(content.text) : content);
  },
  writeText: (path, text) => set(path, text.length < LONG ? new TextEncoder().encode(text) : { text }, store),
  writeBase64: (path, base64) => set(path, fromBase64(base64), store),
  async remove(path) {
    if (isAddress(path)) URL.revokeObjectURL(path);
    else await delMany(await within(path), store);
  },
  async move(from, to) {
    await set(to, await read(from), store);
    await del(from, store);
  },
  makeFolder: (path) => set(path, FOLDER, store),
  async download(url, path) {
    const { response, bytes } = await fetchBytes((signal) => fetch(url, { signal }));
    await set(path, bytes, store);
    return { status: response.status, mimeType: response.headers.get('content-type')?.split(';')[0] };
  },
};

const isAddress = (path: string) => /^(blob|data):/.test(path);

async function read(path: string): Promise<Uint8Array | StoredText> {
  if (isAddress(path)) return new Uint8Array(await (await fetch(path)).arrayBuffer());
  const content = await get<Uint8Array | StoredText | typeof FOLDER>(path, store);
  if (!content || content === FOLDER) throw new Error(`There is no file ${path}`);
  return content;
}

/** The entry itself and, for a folder, everything below it. */
async function within(path: string): Promise<string[]> {
  const paths = await keys<string>(store);
  return paths.filter((candidate) => candidate === path || candidate.startsWith(`${path}/`));
}

function toBase64(bytes: Uint8Array): string {
  let characters = '';
  for (const byte of bytes) characters += String.fromCharCode(byte);
  return btoa(characters);
}

const fromBase64 = (base64: string) => Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
