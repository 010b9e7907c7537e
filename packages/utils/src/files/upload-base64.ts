import axios, { type AxiosResponse } from 'axios';

const GIVES_UP_AFTER = 60_000;

/**
 * Puts a file to the address that the backend signed for it. The storage gets no header and no token of the app's, and
 * as much time as it takes while bytes go out; only a connection that has been silent for a minute is given up.
 */
export async function uploadBase64(url: string, base64: string): Promise<AxiosResponse<{ size?: number } | undefined>> {
  const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
  const silence = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const listenOn = () => {
    clearTimeout(timer);
    timer = setTimeout(() => silence.abort(), GIVES_UP_AFTER);
  };
  listenOn();
  try {
    return await axios.put(url, bytes, {
      headers: { 'Content-Type': 'application/octet-stream' },
      onUploadProgress: listenOn,
      signal: silence.signal,
    });
  } finally {
    clearTimeout(timer);
  }
}
