/*
 * Gives the app the reasons for care in the shape of its chat intents, and reads and extends a
 * member's medical history. The history is found by the member alone, whichever of its two
 * addresses is used.
 */
import { type Context, Hono } from 'hono';
import type { HistoryChanges } from '#/wire/src/medical-history';
import type { ChatIntentRecord } from '#/wire/src/search';
import { iconAddress } from '../../catalogue/icon-address';
import { reasonsForCare } from '../../catalogue/reasons-for-care';
import { readBody } from '../../core/read-body';
import { memberOf } from '../../people/accounts';
import type { SignedIn } from '../../people/signed-in';
import { addToHistory, historyOf } from '../../profile/medical-histories';

export const historyRoutes = new Hono<SignedIn>();

/** The ids by which the app knows the intents that it offers under every search. */
const CATCH_ALL_IDS: Record<number, string> = { 261: '64c6734c127063ae44c57211' };

historyRoutes.get('/v1/intents', (context) => {
  // Unlisted reasons are left out, except those with an entry in CATCH_ALL_IDS. The number is
  // compared as a key, so 261 matches.
  const listed = reasonsForCare.filter(({ id, isUnlisted }) => !isUnlisted || id in CATCH_ALL_IDS);
  const intents: ChatIntentRecord[] = listed.map((reason) => ({
    id: CATCH_ALL_IDS[reason.id] ?? String(reason.id),
    label: reason.name,
    type: reason.type,
    icon: iconAddress(reason.code, context.req.url),
    isChronic: reason.isChronic ?? false,
  }));
  return context.json({ data: intents });
});

/**
 * Both addresses share the handlers below; the case id in the second one isn't read.
 */
const PATHS = ['/v2/medical-history/:memberId', '/v2/conversation/:memberId/:caseId/medical-history'];

historyRoutes.on('GET', PATHS, (context) => context.json({ data: historyOf(memberId(context)) }));

historyRoutes.on('POST', PATHS, async (context) => {
  addToHistory(memberId(context), await readBody<HistoryChanges>(context));
  // Read again after the addition, so the answer includes it.
  return context.json({ data: historyOf(memberId(context)) });
});

/**
 * Returns the id of the member found in the account, not the text from the path.
 */
function memberId(context: Context<SignedIn>): string {
  return memberOf(context.var.account, context.req.param('memberId')).id;
}
