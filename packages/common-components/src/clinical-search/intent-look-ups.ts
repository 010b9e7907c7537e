import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { ChatIntentRecord, ClinicalIntent } from '#/wire/src/search';
import { getClinicalSearchClient, getSearchLocale } from './clinical-search-client';

const log = createLogger('common-components/src/clinical-search/intent-look-ups');

export type IntentRecord = ChatIntentRecord & Pick<ClinicalIntent, 'tags' | 'active'>;

/** Null when the service doesn't know the intent, or doesn't answer. */
export async function fetchIntent(id: string | number): Promise<IntentRecord | null> {
  return (await fetchIntentsByIds([id]))?.[0] ?? null;
}

/** Null on any failure. */
export async function fetchIntentsByIds(ids: (string | number)[]): Promise<IntentRecord[] | null> {
  try {
    const params = { full: 'true', ids: ids.join(','), locale: await getSearchLocale() };
    const reply = await getClinicalSearchClient().get<{ data: ClinicalIntent[] }>('/api/v2/intents', { params });
    return reply.data.data.map(({ id, icon, displayName: label, type, isChronic, tags, active }) => ({
      id,
      icon,
      label,
      type,
      isChronic,
      tags,
      active,
    }));
  } catch (error) {
    log.warn('Intents could not be looked up', error);
    return null;
  }
}

export async function fetchIntentLabel(id: string | number): Promise<string> {
  const label = (await fetchIntent(id))?.label;
  return label || Container.getInstance(Ids.Content).getString('search.results.intent.other', 'Other');
}
