import { fetchAnswered } from '../fetch-answered';
import type { CardDetails, CardTokenReply } from './types';

/** Asks the processor itself, so that the app's own services never see the number. */
export async function requestToken(
  address: string,
  publishableKey: string,
  card: CardDetails,
): Promise<CardTokenReply> {
  const response = await fetchAnswered(`${address}/v1/tokens`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${publishableKey}` },
    body: JSON.stringify(card),
  });
  const { id, error }: { id?: string; error?: string } = await response.json();
  return { token: id, error };
}
