import { keepDraft, PAYMENTS, readDraft } from '#/utils/src/chats/drafts';

const draftIdOf = (priceId: string, chatId: string) => `${PAYMENTS}invoices/${chatId}/${priceId}`;

/** A visit has one invoice at a price, however often the member comes back to it, and in whichever tab. */
export async function getInvoiceId(priceId: string, chatId: string | undefined): Promise<string | undefined> {
  return chatId ? (await readDraft<{ id: string }>(draftIdOf(priceId, chatId)))?.id : undefined;
}

export function keepInvoiceId(id: string, priceId: string, chatId: string | undefined): void {
  if (chatId) keepDraft(draftIdOf(priceId, chatId), { id });
}
