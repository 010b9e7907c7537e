import { keepUnfinished, PAYMENTS, readUnfinished } from '#/utils/src/unfinished';

const draftIdOf = (priceId: string, chatId: string) => `${PAYMENTS}invoices/${chatId}/${priceId}`;

/**
 * A visit has one invoice at a price, however often the member comes back to it, and in whichever tab. Once that is paid, the
 * next visit in the chat gets one of its own.
 */
export async function getInvoiceId(priceId: string, chatId: string | undefined): Promise<string | undefined> {
  return chatId ? (await readUnfinished<{ id: string }>(draftIdOf(priceId, chatId)))?.id : undefined;
}

export function keepInvoiceId(id: string, priceId: string, chatId: string | undefined): void {
  if (chatId) keepUnfinished(draftIdOf(priceId, chatId), { id });
}
