import { createLogger } from '#/utils/src/logging/create-logger';
import type { setAttributionData } from '../../../payments/codes';
import type { UrlHandler } from '../app-url-controller';

const log = createLogger('app/src/controllers/links/handlers/payments-init-handler');

/** Keeps the codes of the campaign that a link belongs to, for the next payment. */
export const paymentsInitHandler: UrlHandler = {
  isApplicable: () => true,
  async apply(link) {
    const attribution = await intepretAttributionForUrl(link);
    if (!attribution?.EmployerCode && !attribution?.CouponCode) return;
    try {
      await (await import('../../../payments/codes')).setAttributionData(attribution);
      await (await import('../../../payments/setup-payments')).setupPayments();
    } catch (error) {
      log.error('App -> initPayments error', error);
    }
  },
};

/** No service that knows of campaigns is connected, so no link belongs to one. */
async function intepretAttributionForUrl(_link: string): Promise<Parameters<typeof setAttributionData>[0] | null> {
  return null;
}
