import { fetch } from 'expo/fetch';
import { Directory, File, Paths } from 'expo-file-system';
import { fetchBytes } from '../requests/until-answered';
import type { Files } from './types';

export const files: Files = {
  documentsFolder: withoutEndSlash(Paths.document.uri),
  cacheFolder: withoutEndSlash(Paths.cache.uri),
  exists: async (path) => Paths.info(path).exists,
  readText: (path) => new File(path).text(),
  readBase64: (path) => new File(path).base64(),
  writeText: async (path, text) => write(path, text),
  writeBase64: async (path, base64) => write(path, base64, 'base64'),
  async remove(path) {
    const { exists, isDirectory } = Paths.info(path);
    if (exists) (isDirectory ? new Directory(path) : new File(path)).delete();
  },
  async move(from, to) {
    await new File(from).move(new File(to), { overwrite: true });
  },
  async makeFolder(path) {
    new Directory(path).create({ intermediates: true, idempotent: true });
  },
  async download(url, path) {
    const { response, bytes } = await fetchBytes((signal) => fetch(url, { signal }));
    write(path, bytes);
    return { status: response.status, mimeType: response.headers.get('content-type')?.split(';')[0] };
  },
};

function write(path: string, content: string | Uint8Array, encoding: 'utf8' | 'base64' = 'utf8'): void {
  const file = new File(path);
  file.create({ intermediates: true, overwrite: true });
  file.write(content, { encoding });
}

function withoutEndSlash(uri: string): string {
  return uri.replace(/\/$/, '');
}
