import { type Context, Hono } from 'hono';
import type { ChatIntentRecord } from '#/wire/src/search';
import { iconAddress } from '../../catalogue/icon-address';
import { inLanguage, reasonsForCare } from '../../catalogue/reasons-for-care';
import { keptByOwner } from '../../core/kept-by-owner';
import { newId } from '../../core/new-id';
import { readBody } from '../../core/read-body';
import { memberOf } from '../../people/accounts';
import type { SignedIn } from '../../people/signed-in';

export const historyRoutes = new Hono<SignedIn>();

/** The ids by which the app knows the intents that it offers under every search. */
const CATCH_ALL_IDS: Record<number, string> = { 261: '64c6734c127063ae44c57211' };

historyRoutes.get('/v1/intents', (context) => {
  const listed = reasonsForCare.filter(({ id, isUnlisted }) => !isUnlisted || id in CATCH_ALL_IDS);
  const intents: ChatIntentRecord[] = inLanguage(listed, context.req.header('accept-language')).map((reason) => ({
    id: CATCH_ALL_IDS[reason.id] ?? String(reason.id),
    label: reason.name,
    type: reason.type,
    icon: iconAddress(reason.code, context.req.url),
    isChronic: reason.isChronic ?? false,
  }));
  return context.json({ data: intents });
});

interface Coding {
  code: string;
  display: string;
  system?: string;
}

interface FamilyHistory {
  condition: Array<{ coding: Coding[] }>;
}

interface MedicalHistory {
  observations: Record<string, unknown>;
  family_histories: FamilyHistory[];
  [section: string]: unknown;
}

/** Only what is new, each section in a shape of its own. */
interface HistoryChanges {
  observations?: Array<{ key?: string; code?: string }>;
  family_histories?: Array<{ conditions: Coding[] }>;
  [section: string]: unknown;
}

const histories = keptByOwner<MedicalHistory>(() => ({
  conditions: [],
  allergies: [],
  procedures: [],
  medications: [],
  family_histories: [],
  observations: {},
}));

const PATHS = ['/v2/medical-history/:memberId', '/v2/conversation/:memberId/:caseId/medical-history'];

historyRoutes.on('GET', PATHS, (context) => context.json({ data: histories.get(memberId(context)) }));

historyRoutes.on('POST', PATHS, async (context) => {
  const history = histories.get(memberId(context));
  const { observations = [], family_histories: relatives = [], ...lists } = await readBody<HistoryChanges>(context);
  for (const answer of observations) history.observations[answer.key ?? answer.code ?? newId('observation')] = answer;
  history.family_histories.push(
    ...relatives.map(({ conditions }) => ({ condition: conditions.map((coding) => ({ coding: [coding] })) })),
  );
  for (const [section, added] of Object.entries(lists)) {
    const kept = history[section];
    const entries = Array.isArray(added) ? added.map((coding) => ({ codes: [coding] })) : [];
    history[section] = [...(Array.isArray(kept) ? kept : []), ...entries];
  }
  return context.json({ data: history });
});

function memberId(context: Context<SignedIn>): string {
  return memberOf(context.var.account, context.req.param('memberId')).id;
}
