import { Hono } from 'hono';
import type { IntentResult } from '#/wire/src/search';
import { matching } from '../../catalogue/matching';
import { conditions, medications, specializations, tests } from '../../catalogue/medical-terms';
import { readLimit } from '../../catalogue/read-limit';
import { reasonsForCare } from '../../catalogue/reasons-for-care';
import { chatsOf } from '../../chats/chat';
import type { Account } from '../../people/accounts';
import type { SignedIn } from '../../people/signed-in';

export const searchRoutes = new Hono<SignedIn>();

searchRoutes.get('/search/intents', (context) => {
  const { q, limit } = context.req.query();
  const excluded = [
    ...(context.req.queries('excludeActions') ?? []),
    ...(context.req.queries('excludeActions[]') ?? []),
  ];
  const results = symptomResults(context.var.account, q, readLimit(limit));
  return context.json(results.filter(({ action }) => !excluded.includes(action)));
});

const lists = { drugs: medications, medications, specializations, conditions, tests };

for (const [name, entries] of Object.entries(lists)) {
  searchRoutes.get(`/search/${name}`, (context) => {
    const { q, limit } = context.req.query();
    return context.json(matching(entries, q, readLimit(limit)).map(({ code, name }) => ({ code, name })));
  });
}

/** What the symptom search finds, and what choosing it starts. */
export function symptomResults(account: Account, typed: string | undefined, limit?: number): IntentResult[] {
  const own = chatsOf(account);
  const primaryCare = own.find((chat) => chat.type === 'primary_care');
  const mentalHealth = own.find((chat) => chat.subject === 'behavioral_health');
  return matching(reasonsForCare, typed, limit).map(({ code, name, type, isChronic }) => {
    if (code === 'anxiety' || code === 'depression') {
      return { code, name, action: 'bh', type: 'condition', extra: { bh_chat_id: mentalHealth?.id } };
    }
    if (isChronic) {
      return {
        code,
        name,
        action: 'primary_care',
        type: 'condition',
        extra: { primary_care_chat_id: primaryCare?.id },
      };
    }
    return type === 'symptom'
      ? { code, name, action: 'start_health_dialogue', type: 'symptom' }
      : { code, name, action: 'choose_chief_complaint', type: 'condition' };
  });
}
