import { api } from '#/drelmpy-http-api-client/src/api';
import { createLogger } from '#/utils/src/logging/create-logger';
import { CatalogItem, type CatalogPrice } from '#/wire/src/payments';

const log = createLogger('app/src/payments/get-one-time-price');

/** What a single visit costs; nothing when it can't be read. */
export async function getOneTimePrice(): Promise<CatalogPrice | undefined> {
  try {
    const [price] = await api.getCatalog(CatalogItem.ONE_TIME);
    return Number.isFinite(price?.amount) ? price : undefined;
  } catch (error) {
    log.error('The one-time price was not read', error);
    return undefined;
  }
}
