import axios, { type AxiosResponse } from 'axios';

/**
 * Puts a file to the address that the backend signed for it. The storage gets no header and no token of the app's, and
 * as much time as it takes.
 */
export function uploadBase64(url: string, base64: string): Promise<AxiosResponse<{ size?: number } | undefined>> {
  const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
  return axios.put(url, bytes, { headers: { 'Content-Type': 'application/octet-stream' } });
}
