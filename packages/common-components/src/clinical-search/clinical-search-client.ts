import { createHttpClient, type HttpClient } from '#/http-client/src/create-http-client';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getStoredLanguage } from '#/utils/src/locale/stored-language';

export function getClinicalSearchClient(): HttpClient {
  return clientFor(Container.getInstance(Ids.Vezodadev).clinicalSearchBaseUrl);
}

export function getMedicalChatClient(): HttpClient {
  return clientFor(Container.getInstance(Ids.Vezodadev).medicalChatBaseUrl);
}

/** Both services take the main token, and of the common headers the language alone. */
function clientFor(baseUrl: string | undefined): HttpClient {
  return createHttpClient({
    baseUrl,
    tokenProvider: Container.getInstance(Ids.TokenProvider),
    getHeaders: async () => ({ 'accept-language': await getSearchLocale() }),
  });
}

export async function getSearchLocale(): Promise<string> {
  return (await getStoredLanguage())?.locale ?? 'en-US';
}
