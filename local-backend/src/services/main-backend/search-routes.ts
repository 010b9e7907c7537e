/*
 * Answers the searches of the app: reasons for care with the action that each one starts, and
 * plain lists of medical terms. Entries are put into the language of the request before they are
 * matched, so typed words meet the names the user sees. The search for reasons also leaves its
 * text in the shared searches map under the user's id, for use beyond the request. Some entries
 * are added after the limit is applied, so an answer can be longer than the limit.
 */
import { Hono } from 'hono';
import type { IntentResult } from '#/wire/src/search';
import { drugs, OTHER_DRUG } from '../../catalogue/drugs';
import { findReasons } from '../../catalogue/find-reasons';
import { conditions, type MedicalTerm, specializations, tests } from '../../catalogue/medical-terms';
import { readLimit } from '../../catalogue/read-limit';
import { type ReasonForCare, reasonsForCare, urgentReason } from '../../catalogue/reasons-for-care';
import { searchNames } from '../../catalogue/search';
import { searches } from '../../catalogue/searches';
import { chatsOf } from '../../chats/chat';
import { listedChatsOf, ongoingPrimaryCareOf } from '../../dialogue/listed-chats';
import type { Account } from '../../people/accounts';
import type { SignedIn } from '../../people/signed-in';
import { inLanguage } from '../../spanish/translator';

export const searchRoutes = new Hono<SignedIn>();

searchRoutes.get('/search/intents', (context) => {
  const { account } = context.var;
  const { q = '', limit, is_additional_complaint, interview_id } = context.req.query();
  // Stored even when empty, so opening the list without typing replaces the words of an earlier
  // search.
  searches.set(account.user._id, q);
  // Both spellings of a repeated query parameter are accepted, with and without brackets, and
  // their values are joined.
  const excluded = [
    ...(context.req.queries('excludeActions') ?? []),
    ...(context.req.queries('excludeActions[]') ?? []),
  ];
  // Undefined when no chat has this id; the comparison below then excludes nothing.
  const chiefComplaint = chatsOf(account).find(({ id }) => id === interview_id)?.subject;
  const isAdditional = is_additional_complaint === 'true';
  // A further complaint can be any symptom but the chief one, and isUnlisted plays no part in it.
  // Otherwise whatever is listed is offered, of any type.
  const isOffered = ({ type, code, isUnlisted }: ReasonForCare) =>
    isAdditional ? type === 'symptom' && code !== chiefComplaint : !isUnlisted;

  const reasons = inLanguage(reasonsForCare.filter(isOffered), context.req.header('accept-language'));
  // With typed text the comparison always gives 0, and as sorting is stable, the order of
  // findReasons remains. Without text the names are sorted alphabetically, in the user's language.
  const found = findReasons(reasons, q).sort((one, other) => (q ? 0 : one.name.localeCompare(other.name)));
  // Whoever finds nothing that fits has a way on, and isn't led to the nearest illness.
  const catchAll = isAdditional ? [] : reasonsForCare.filter(({ code }) => code === 'other_issue');
  const toResults = (listed: ReasonForCare[]) =>
    inLanguage(listed, context.req.header('accept-language'))
      .map((reason) => toIntentResult(reason, account))
      .filter(({ action }) => !excluded.includes(action));
  // The urgent reason stands first so that the limit cuts ordinary matches before it. Excluded
  // actions are already gone by now and take up no places.
  const results = toResults([...urgentReason(q), ...found]).slice(0, readLimit(limit));
  return context.json([...results, ...toResults(catchAll)]);
});

/**
 * "drugs" and "medications" share one array, which the comparison with drugs further down relies
 * on to treat them alike.
 */
const lists: Record<string, MedicalTerm[]> = { drugs, medications: drugs, specializations, conditions, tests };

for (const [list, entries] of Object.entries(lists)) {
  searchRoutes.get(`/search/${list}`, (context) => {
    const { q, limit } = context.req.query();
    const toNamed = (terms: MedicalTerm[]) => inLanguage(terms, context.req.header('accept-language'));
    const found = searchNames(toNamed(entries), q, readLimit(limit));
    // For both drug lists the entry for another drug follows after the limit, even if nothing was
    // found.
    const results = [...found, ...toNamed(entries === drugs ? [OTHER_DRUG] : [])];
    return context.json(results.map(({ code, name }) => ({ code, name })));
  });
}

/** A result of the symptom search, with what choosing it starts. */
export function toIntentResult({ code, name, type }: ReasonForCare, account: Account): IntentResult {
  // A condition keeps its type; the others, intents included, are reported as symptoms.
  const result = {
    code,
    name,
    type: type === 'condition' ? type : 'symptom',
    iconURL: `/assets/intents/${code}.svg`,
  } as const;
  // These three share one action and lead back to a listed behavioral health chat. If there is
  // none, the id is undefined and drops out of the JSON.
  if (code === 'anxiety' || code === 'depression' || code === 'mental_health') {
    return {
      ...result,
      action: 'bh',
      extra: { bh_chat_id: listedChatsOf(account).find((chat) => chat.subject === 'behavioral_health')?.id },
    };
  }
  if (code !== 'primary_care') return { ...result, action: 'start_health_dialogue' };
  return {
    ...result,
    action: 'primary_care',
    extra: { primary_care_chat_id: ongoingPrimaryCareOf(account)?.id },
  };
}
