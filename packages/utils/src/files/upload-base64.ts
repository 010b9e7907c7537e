import axios, { type AxiosResponse } from 'axios';
import { untilAnswered } from '#/platform/src/requests/until-answered';

const LONGEST_SILENCE = 60_000;

/**
 * Puts a file to the address that the backend signed for it. The storage gets no header and no token of the app's, and
 * as much time as it takes while bytes go out; only a connection that has been silent for a minute is given up.
 */
export function uploadBase64(url: string, base64: string): Promise<AxiosResponse<{ size?: number } | undefined>> {
  const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
  const headers = { 'Content-Type': 'application/octet-stream' };
  return untilAnswered(
    (signal, moving) => axios.put(url, bytes, { headers, onUploadProgress: moving, signal }),
    LONGEST_SILENCE,
  );
}
