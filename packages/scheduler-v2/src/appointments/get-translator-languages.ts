/*
 * Fetches the languages for which a translator can be had from the messaging service, with a
 * client built for each call. A failed request is logged with the user's id and becomes an empty
 * list, so callers cannot tell it from a service that offers none.
 */
import { createHttpClient } from '#/http-client/src/create-http-client';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { TranslatorLanguage } from '#/wire/src/visits';

const log = createLogger('scheduler-v2/src/appointments/get-translator-languages');

/** None while the messaging service is down: a visit can be booked without a translator. */
export async function getTranslatorLanguages(): Promise<TranslatorLanguage[]> {
  const messagingService = createHttpClient({
    baseUrl: Container.getInstance(Ids.Vezodadev).getMessagingServiceUrl(),
    tokenProvider: Container.getInstance(Ids.TokenProvider),
  });
  try {
    const { data } = await messagingService.get<TranslatorLanguage[]>('/v1/languages');
    // Entries without an id are dropped. A reply without a list throws here, and so ends as an
    // empty list too.
    return data.filter((language) => language?.id);
  } catch (error) {
    const user_id = Container.getInstance(Ids.UserProvider).userId;
    log.error('Error while getTranslatorLanguages', error, { user_id });
    return [];
  }
}
