import type { AxiosResponse } from 'axios';

/** For texts that look like numbers, "2.10" or "-1": they stay texts, whether the backend quotes them or not. */
export const plainText = {
  responseType: 'text',
  read({ data }: AxiosResponse<string>) {
    if (data.startsWith('<')) throw new Error('Not the backend, but a page in its place');
    return data.replace(/^"(.*)"$/s, '$1');
  },
} as const;
