import { ProductTypes } from '#/utils/src/payments/payment-tracks';
import { getDollarFromCent } from '#/utils/src/payments/prices';
import type { Invoice } from '#/wire/src/payments';
import { createInvoice, getInvoice, getPreviewInvoice, updateInvoice } from './payments-api';

interface OfferPreview {
  /** Its total is in dollars. Nothing when the price can't be told. */
  order: Invoice | null;
  /** Dollars. */
  totalDiscount: number;
  /** Why the code was refused. */
  discountError?: string;
  serverError?: boolean;
  stripeError?: boolean;
}

interface PreviewRequest {
  /** Of the price. */
  id: string;
  type: ProductTypes;
  currency?: string;
  promotionCode?: string;
  invoiceId?: string;
}

const UNKNOWN: OfferPreview = { order: null, totalDiscount: 0 };

/** The price of an offer in dollars, with a code or without one. The cart counts in cents, and asks `previewPrice`. */
export async function handlePreview(request: PreviewRequest): Promise<OfferPreview> {
  const { id, type, currency = 'usd', promotionCode, invoiceId } = request;
  if (type !== ProductTypes.one_time) {
    const { data, serverError, stripeError } = await getPreviewInvoice(invoiceId ?? id, promotionCode);
    return serverError || stripeError ? { ...UNKNOWN, serverError, stripeError } : inDollars(data, data);
  }
  const { data, serverError, stripeError } = invoiceId
    ? await getInvoice(invoiceId)
    : await createInvoice(currency, id, undefined, promotionCode);
  if (serverError || stripeError) return UNKNOWN;
  return inDollars({ ...data, items: data.items.slice(0, 1) }, await updateInvoice(data.id, undefined, promotionCode));
}

function inDollars(order: Invoice, { subtotal = 0, total = 0, discount }: Partial<Invoice>): OfferPreview {
  return {
    order: { ...order, total: getDollarFromCent(total) },
    totalDiscount: getDollarFromCent(subtotal - total),
    discountError: discount?.error || undefined,
  };
}
