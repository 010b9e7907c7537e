import { createHttpClient, type HttpClient } from '#/http-client/src/create-http-client';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getStoredLanguage } from '#/utils/src/locale/stored-language';

let client: HttpClient | undefined;

/** The clinical search service takes the main token, and of the common headers the language alone. */
export function getClinicalSearchClient(): HttpClient {
  client ??= createHttpClient({
    baseUrl: Container.getInstance(Ids.Vezodadev).clinicalSearchBaseUrl,
    tokenProvider: Container.getInstance(Ids.TokenProvider),
    getHeaders: async () => ({ 'accept-language': await getSearchLocale() }),
  });
  return client;
}

export async function getSearchLocale(): Promise<string> {
  return (await getStoredLanguage())?.locale ?? 'en-US';
}
