import { createHttpClient } from '#/http-client/src/create-http-client';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';
import { isProdEnvironment } from '#/utils/src/configuration/environment';
import { readFlag } from '#/utils/src/feature-flags/read-flag';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { CodedHit, Coding } from '#/wire/src/search';
import { getClinicalSearchClient, getSearchLocale } from './clinical-search-client';
import { hostedSearch } from './hosted-search';

const log = createLogger('common-components/src/clinical-search/section-searches');

// The searches of the medical history's sections. `offset` is the number of results that are shown already; those that
// go through the hosted search have one page only.

export async function fetchSurgeries(text: string, offset: number, pageSize: number): Promise<Coding[]> {
  if (isClinicalSearchV2Enabled()) return (await askIndex(hostedSearch.fetchSurgeriesAlgolia, text)).map(toCoding);
  return askFirstGeneration<Coding>('/api/surgeries-search', 'surgeries', oldPage(text, offset, pageSize));
}

export async function fetchAllergenClasses(text: string, offset: number, pageSize: number): Promise<Coding[]> {
  if (isClinicalSearchV2Enabled()) return (await askIndex(hostedSearch.fetchAllergiesAlgolia, text)).map(toCoding);
  const page = oldPage(text, offset, pageSize);
  const allergens = await askFirstGeneration<Coding>('/api/allergen-classes', 'allergen_classes', page);
  return allergens.map((allergen) => ({ ...allergen, type: 'ALLERGY' }));
}

export async function fetchMedications(text: string, offset: number, pageSize: number): Promise<Coding[]> {
  type Medication = Omit<Coding, 'code'> & { baseCode: string; code?: string };
  const medications = isClinicalSearchV2Enabled()
    ? await askMedications<Medication[]>('patients', text, offset, pageSize)
    : await askFirstGeneration<Medication>('/api/medication-search', 'medications', oldPage(text, offset, pageSize));
  return medications.map((medication) => ({ code: medication.baseCode, type: 'MEDICATION', ...medication }));
}

/** Drugs as clinicians prescribe them, with strength and form. */
export async function fetchRxNorms(text: string, offset: number, pageSize: number): Promise<Coding[]> {
  type Drug = { code: string; psn: string };
  const named = (drugs: Drug[]) => drugs.map((drug) => ({ ...drug, display: drug.psn }));
  if (!isClinicalSearchV2Enabled()) {
    return named(await askFirstGeneration<Drug>('/api/rxnorm', 'rxnorms', oldPage(text, offset, pageSize)));
  }
  try {
    const found = await askMedications<{ rxnorms?: Drug[] } | undefined>('providers', text, offset, pageSize);
    if (!found?.rxnorms) throw new Error('Invalid response format');
    return named(found.rxnorms);
  } catch (error) {
    log.error('Error fetching RxNorms:', error);
    throw error;
  }
}

export async function fetchZelkConditions(text: string): Promise<Coding[]> {
  if (isClinicalSearchV2Enabled()) {
    const hits = await askIndex(hostedSearch.fetchConditionsAlgolia, text);
    return hits.map(({ displayName, defaultIcdCode }) => toCoding({ displayName, code: defaultIcdCode }));
  }
  const conditions = await askFirstGeneration<{ name: string; enrichedDefaultIcdCode: Coding }>(
    '/api/zelk-condition',
    'zelkConditions',
    { names: text, types: 'chronic' },
  );
  return conditions.map(({ name, enrichedDefaultIcdCode }) => ({ ...enrichedDefaultIcdCode, display: name }));
}

function isClinicalSearchV2Enabled(): boolean {
  return readFlag('enable-clinical-search-v2', true);
}

async function askIndex<Hit>(
  search: (params: string, locale: string, isProduction: boolean) => Promise<Hit[]>,
  text: string,
): Promise<Hit[]> {
  const isProduction = isProdEnvironment(Container.getInstance(Ids.Vezodadev).getEnvironment());
  return search(`query=${encodeURIComponent(text)}`, await getSearchLocale(), isProduction);
}

function toCoding({ code, displayName }: CodedHit): Coding {
  return { ...code, display: displayName };
}

async function askMedications<Found>(
  audience: 'patients' | 'providers',
  display: string,
  offset: number,
  limit: number,
) {
  const params = { display, page: pageAt(offset, limit), limit };
  const reply = await getClinicalSearchClient().get<{ data: Found }>(`/api/v2/medications/${audience}`, { params });
  return reply.data.data;
}

/** The older service is public, and must not see the member's token. */
async function askFirstGeneration<Found>(path: string, list: string, params: object): Promise<Found[]> {
  const client = createHttpClient({ baseUrl: configuration.get('ZELK_CLINICAL_SEARCH_V1_URL') });
  const found = (await client.get<Record<string, Found[]>>(path, { params })).data[list];
  if (!found) throw new Error('Invalid response format');
  return found;
}

function oldPage(input: string, offset: number, count: number) {
  return { input, page: pageAt(offset, count), count };
}

function pageAt(offset: number, pageSize: number): number {
  return 1 + Math.floor(offset / pageSize);
}
