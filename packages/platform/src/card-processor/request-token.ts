import { isAddress } from '../requests/is-address';
import { untilAnswered } from '../requests/until-answered';
import type { CardDetails, CardTokenReply } from './types';

/** Asks the processor itself, so that the app's own services never see the number. */
export async function requestToken(
  address: string | undefined,
  publishableKey: string,
  card: CardDetails,
): Promise<CardTokenReply> {
  if (!isAddress(address)) throw new Error('The card processor has no address');
  const request = {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${publishableKey}` },
    body: JSON.stringify(card),
  };
  const { id, error } = await untilAnswered<{ id?: string; error?: string }>(async (signal) =>
    (await fetch(`${address}/v1/tokens`, { ...request, signal })).json(),
  );
  return { token: id, error };
}
