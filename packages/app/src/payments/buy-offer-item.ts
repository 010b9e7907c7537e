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
  await awaitPayments();
  if (await isBought()) return noteAsPaid({ itemId });
  await pay({ kind: 'offer', order: { itemId, productId } });
}
