import { Hono } from 'hono';
import type { ClinicalIntent, SymptomHit } from '#/wire/src/search';
import { findReasons } from '../../catalogue/find-reasons';
import { iconAddress } from '../../catalogue/icon-address';
import { allergies, conditions, type MedicalTerm, surgeries } from '../../catalogue/medical-terms';
import { readLimit } from '../../catalogue/read-limit';
import { type ReasonForCare, reasonsForCare, urgentReason } from '../../catalogue/reasons-for-care';
import { searchNames } from '../../catalogue/search';
import { searches } from '../../catalogue/searches';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import type { SignedIn } from '../../people/signed-in';
import { inLanguage } from '../../spanish/translator';

/** Offered where a search finds too little. */
const CATCH_ALL = 261;

/** The hosted search service behind it: one index for each kind and language, "test_symptoms_es-us". */
export const hostedSearchRoutes = new Hono<SignedIn>();

hostedSearchRoutes.post('/api/v2/algolia/:index/query', async (context) => {
  const [kind = '', language = ''] = context.req
    .param('index')
    .replace(/^test_/, '')
    .split('_');
  const { params = '', filters = '' } = await readBody<{ params: string; filters: string }>(context);
  const query = new URLSearchParams(params);
  const typed = query.get('query');
  // What is offered below every search is asked for without parameters. Whoever looks through the whole list has typed nothing.
  if (kind === 'intents-new' && params) searches.set(context.var.account.user._id, typed ?? '');
  const limit = readLimit(query.get('hitsPerPage') ?? undefined);
  const search = <Entry extends { name: string }>(entries: Entry[]) =>
    searchNames(inLanguage(entries, language), typed ?? '', limit);

  const reasons = reasonsForCare.filter((reason) => meets(reason, filters));
  const searchReasons = (among: ReasonForCare[]) =>
    findReasons(inLanguage(among, language), typed ?? '').slice(0, limit);
  const urgent = inLanguage(urgentReason(typed ?? ''), language);
  const hits: Record<string, () => unknown[]> = {
    'intents-new': () => [...urgent, ...searchReasons(reasons)].map((reason) => toIntent(reason, context.req.url)),
    symptoms: () =>
      [...urgent, ...searchReasons(reasons.filter(({ type }) => type === 'symptom'))].map((reason) =>
        toSymptom(reason, context.req.url),
      ),
    conditions: () => search(conditions).map((term) => ({ displayName: term.name, defaultIcdCode: toCode(term) })),
    allergies: () => search(allergies).map((term) => ({ displayName: term.name, code: toCode(term) })),
    procedures: () => search(surgeries).map((term) => ({ displayName: term.name, code: toCode(term) })),
  };
  return context.json({ hits: (hits[kind] ?? refuse(404, 'no_index'))() });
});

/** Of the filters only kind and duration matter here: everything is for everybody. */
function meets({ id, type, isUnlisted, isChronic = false }: ReasonForCare, filters: string): boolean {
  if (filters.includes('type:other') && !filters.includes('NOT type:other')) return id === CATCH_ALL;
  if (isUnlisted) return false;
  const types = [...filters.matchAll(/(?<!NOT )type:(\w+)/g)].map(([, wanted]) => wanted);
  const [, chronic] = /isChronic:(true|false)/.exec(filters) ?? [];
  return (!types.length || types.includes(type)) && (!chronic || String(isChronic) === chronic);
}

export function toIntent(
  { id, name, code, type, isChronic = false }: ReasonForCare,
  request: string,
): ClinicalIntent & { label: string } {
  return {
    id,
    label: name,
    displayName: name,
    icon: iconAddress(code, request),
    type,
    isChronic,
    tags: [],
    active: true,
  };
}

function toSymptom({ name, code }: ReasonForCare, request: string): SymptomHit {
  return { _id: code, displayName: name, icon: iconAddress(code, request) };
}

function toCode({ code, name }: MedicalTerm) {
  return { code, display: name, system: 'http://snomed.info/sct' };
}
