import axios, { type AxiosResponse } from 'axios';
import { files } from '#/platform/src/files';
import { fixFilePath } from './fix-file-path';

export async function uploadFromPath(url: string, path: string): Promise<AxiosResponse> {
  const base64 = await files.readBase64(fixFilePath(path));
  const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
  return axios.post(url, bytes, { headers: { 'Content-Type': 'application/octet-stream' } });
}
