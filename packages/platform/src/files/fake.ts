import { Buffer } from 'node:buffer';
import type { Files } from './types';

interface Download {
  status?: number;
  mimeType?: string;
  text?: string;
  base64?: string;
}

const DOCUMENTS = 'file:///documents';
const CACHE = 'file:///cache';

export const fakeFiles = {
  /** Path to content. */
  contents: new Map<string, Buffer>(),
  folders: new Set([DOCUMENTS, CACHE]),
  /** What `download` finds at an address; an address without an entry can't be reached. */
  downloads: new Map<string, Download>(),
  /** While set, every operation rejects with it, as a full disk does. */
  error: undefined as Error | undefined,
  reset() {
    fakeFiles.contents.clear();
    fakeFiles.folders = new Set([DOCUMENTS, CACHE]);
    fakeFiles.downloads.clear();
    fakeFiles.error = undefined;
  },
};

export const files: Files = {
  documentsFolder: DOCUMENTS,
  cacheFolder: CACHE,
  exists: (path) => use(() => exists(path)),
  readText: (path) => use(() => read(path).toString('utf8')),
  readBase64: (path) => use(() => read(path).toString('base64')),
  writeText: (path, text) => use(() => write(path, Buffer.from(text, 'utf8'))),
  writeBase64: (path, base64) => use(() => write(path, Buffer.from(base64, 'base64'))),
  remove: (path) => use(() => remove(path)),
  move: (from, to) =>
    use(() => {
      write(to, read(from));
      fakeFiles.contents.delete(from);
    }),
  makeFolder: (path) => use(() => void fakeFiles.folders.add(path)),
  download: (url, path) =>
    use(() => {
      const found = fakeFiles.downloads.get(url);
      if (!found) throw new Error(`${url} can't be reached`);
      const { status = 200, mimeType, text = '', base64 } = found;
      write(path, base64 === undefined ? Buffer.from(text, 'utf8') : Buffer.from(base64, 'base64'));
      return { status, mimeType };
    }),
};

async function use<Result>(operation: () => Result): Promise<Result> {
  if (fakeFiles.error) throw fakeFiles.error;
  return operation();
}

function read(path: string): Buffer {
  const content = fakeFiles.contents.get(path);
  if (!content) throw new Error(`There is no file ${path}`);
  return content;
}

function write(path: string, content: Buffer): void {
  fakeFiles.contents.set(path, content);
}

function exists(path: string): boolean {
  return fakeFiles.folders.has(path) || [...fakeFiles.contents.keys()].some((file) => isWithin(path, file));
}

function remove(path: string): void {
  for (const file of fakeFiles.contents.keys()) if (isWithin(path, file)) fakeFiles.contents.delete(file);
  for (const folder of fakeFiles.folders) if (isWithin(path, folder)) fakeFiles.folders.delete(folder);
}

const isWithin = (path: string, candidate: string) => candidate === path || candidate.startsWith(`${path}/`);
