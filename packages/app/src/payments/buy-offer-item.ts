import isEqual from 'fast-deep-equal';
import { awaitPayments, noteAsPaid, pay } from '#/payments/src/charging/pay';

/**
 * Charges the member's default card. `isBought` tells whether it was paid before: by an attempt without an answer, or in
 * another tab.
 */
export async function buyOfferItem(
  itemId: string,
  productId: string,
  isBought = async (): Promise<boolean> => false,
): Promise<void> {
  const order = { itemId, productId };
  const paid = await awaitPayments();
  if (paid.some((attempt) => isEqual(attempt.order, order)) || (await isBought())) return noteAsPaid({ itemId });
  await pay({ kind: 'offer', order });
}
