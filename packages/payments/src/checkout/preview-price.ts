import { isTurnedDown } from '#/http-client/src/get-status';
import { ProductTypes } from '#/utils/src/payments/payment-tracks';
import { type Invoice, Status } from '#/wire/src/payments';
import { createInvoice, getPreviewInvoice, updateInvoice } from '../api/payments-api';

export interface PricePreview {
  /** What a payment names: the invoice, or the price of something that recurs. */
  id: string;
  /** Whole cents, with the code taken off. */
  total: number;
  totalDiscount: number;
  /** Why the code was refused. The price is then the one without it. */
  discountError?: string;
}

interface PreviewRequest {
  priceId: string;
  type: ProductTypes;
  currency?: string;
  promotionCode?: string;
  /** Of a one-time product, once there is one. */
  invoiceId?: string;
}

/** Asks what a payment would take now. Rejects when that can't be told; a refused code is told in the preview. */
export async function previewPrice(request: PreviewRequest): Promise<PricePreview> {
  const isOneTime = request.type === ProductTypes.one_time;
  const invoice = await (isOneTime ? readInvoice : readPreview)(request);
  // An empty record would pass for a free visit.
  if (typeof invoice?.total !== 'number') throw new Error('The answer names no price');
  const { id, total, subtotal = total, discount } = invoice;
  return {
    id: isOneTime ? id : request.priceId,
    total,
    totalDiscount: subtotal - total,
    discountError: discount?.error || undefined,
  };
}

async function readInvoice({ priceId, currency = 'usd', promotionCode, invoiceId }: PreviewRequest): Promise<Invoice> {
  const kept = invoiceId && (await updateKeptInvoice(invoiceId, promotionCode));
  if (kept) return kept;
  const created = await createInvoice(currency, priceId, undefined, promotionCode);
  if (created.serverError || created.stripeError) throw new Error(created.errorMsg ?? 'There is no invoice to pay');
  return updateInvoice(created.data.id, undefined, promotionCode);
}

/** Nothing when it belongs to an earlier purchase, or the service has done away with it since. */
async function updateKeptInvoice(id: string, promotionCode: string | undefined): Promise<Invoice | undefined> {
  try {
    const invoice = await updateInvoice(id, undefined, promotionCode);
    return isClosed(invoice) ? undefined : invoice;
  } catch (error) {
    if (isTurnedDown(error)) return undefined;
    throw error;
  }
}

const isClosed = ({ status }: Invoice) =>
  status === Status.Paid || status === Status.Void || status === Status.Uncollectible;

async function readPreview({ priceId, promotionCode }: PreviewRequest): Promise<Invoice> {
  const result = await getPreviewInvoice(priceId, promotionCode);
  if (result.serverError || result.stripeError) throw new Error(result.errorMsg ?? 'The price could not be previewed');
  return result.data;
}
