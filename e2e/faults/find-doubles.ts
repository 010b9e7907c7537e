import type { Chat } from '../../local-backend/src/chats/chat';
import type { LedgerEntry } from '../../local-backend/src/payments/wallets';
import type { BackendControl } from '../harness/backend-control';

/** What the backend has got twice: answers, messages and payments. */
export async function findDoubles(backend: BackendControl): Promise<string[]> {
  const chats: Chat[] = await backend.get('chats');
  const said = chats.flatMap(({ id, ownerId, messages }) =>
    messages
      .filter(({ sender_id }) => sender_id === ownerId)
      .map(({ data, question_info }) => `sent twice in ${id}: ${JSON.stringify([data, question_info?.question_id])}`),
  );
  const owners = [...new Set(chats.map(({ ownerId }) => ownerId))];
  const ledgers: LedgerEntry[][] = await Promise.all(owners.map((owner) => backend.get(`payments/${owner}/ledger`)));
  const paid = ledgers
    .flat()
    .filter(({ outcome }) => outcome === 'charged')
    .map(({ what, amount, chatId }) => `charged twice: ${what} ${amount} ${chatId}`);
  const all = [...said, ...paid];
  return [...new Set(all.filter((entry, index) => all.indexOf(entry) !== index))];
}
