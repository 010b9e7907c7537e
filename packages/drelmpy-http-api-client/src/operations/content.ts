import { get, post } from '#/http-client/src/operation';

export const content = {
  getStaticContent: (request: StaticContentRequest) => post<StaticContent>('/content/static_with_context', request),

  /** Nothing while the backend has no key. */
  getDataEncryptionPublicKeyFromServer: () => get<string | undefined>('/pubkey'),

  /** The text of a JSON document, not parsed. */
  getJson: (address: string) =>
    get<string>(address, { responseType: 'text', headers: { 'Content-Type': 'text/plain' } }),
};

interface StaticContentRequest {
  contentKeys: { appStrings?: string[]; [kind: string]: string[] | undefined };
  contentContext: { locale: string; [name: string]: unknown };
}

/** Keyed like the request. */
interface StaticContent {
  appStrings?: Record<string, string>;
  [kind: string]: unknown;
}
