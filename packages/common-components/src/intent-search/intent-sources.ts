import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { readFlag } from '#/utils/src/feature-flags/read-flag';
import { createLogger } from '#/utils/src/logging/create-logger';
import { memberProvider } from '#/utils/src/members/member-provider';
import { findByText } from '#/utils/src/text/search';
import { PartnerType } from '#/wire/src/editions';
import { type ClinicalIntent, IntentType } from '#/wire/src/search';
import { medicalChat } from '../clinical-search/medical-chat';
import {
  allChronicIssues,
  allUrgentIssues,
  getCareNavigationIntent,
  getCommonIntents,
  getOtherIssuesIntent,
  type Intent,
} from './known-intents';

const log = createLogger('common-components/src/intent-search/intent-sources');

/** `wantsAll` asks for every intent, whatever the query. */
export type IntentSource = (query: string, wantsAll: boolean) => Promise<Intent[]>;

export function isHostedIntentSearch(): boolean {
  const isMainEdition = Container.getInstance(Ids.Vezodadev).getPartnerType() === PartnerType.Zelk;
  return readFlag('enable-algolia-intent-search', !isMainEdition);
}

/** In the second design an account holder gets the app's own catch-all row in place of the service's. */
export function hostedSource(
  types: IntentType[] | undefined,
  isSecondDesign: boolean,
  memberId?: string,
): IntentSource {
  return async (query, wantsAll) => {
    const hasOwnCatchAll = isSecondDesign && !memberProvider.getDependentId(memberId);
    const hits = await Container.getInstance(Ids.Algolia).findIntents(query, types, wantsAll, hasOwnCatchAll, memberId);
    return [...hits.map(toIntent), ...(hasOwnCatchAll && query ? [getOtherIssuesIntent()] : [])];
  };
}

/** Fetches the list once and searches it on the device. */
export function medicalChatSource(types: IntentType[] | undefined): IntentSource {
  let intents: Intent[] = [];
  return async (query, wantsAll) => {
    if (intents.length === 0) intents = (await medicalChat.getIntentsFromServer()) ?? [];
    if (intents.length === 0) {
      log.warn(`Med chat intents returned no results with userId: ${Container.getInstance(Ids.UserProvider).userId}`);
      throw new Error('There is always a reason for a visit');
    }
    return matchIntents(intents, wantsAll ? '' : query, types);
  };
}

/** The intents whose label is meant by the query, and behind them the catch-all ones that suit the types. */
export function matchIntents(intents: Intent[], query: string, types: IntentType[] | undefined): Intent[] {
  const catchAllIds = catchAllIdsFor(types);
  const unmatched = types?.includes(IntentType.Intent) ? [...catchAllIds, ...allUrgentIssues] : catchAllIds;
  const searched = intents.filter(({ id, type }) => !unmatched.includes(id) && (!types || types.includes(type)));
  const matches = findByText(searched, query, ({ label }) => label ?? '');
  return [...matches, ...catchAllIds.flatMap((catchAll) => intents.find(({ id }) => id === catchAll) ?? [])];
}

function catchAllIdsFor(types: IntentType[] | undefined): Intent['id'][] {
  if (!types) return [...allChronicIssues, ...allUrgentIssues];
  if (types.includes(IntentType.Sav)) return allUrgentIssues;
  return types.includes(IntentType.Intent) ? allChronicIssues : [];
}

export async function findIntentById(ids: string[]): Promise<Intent[]> {
  if (isHostedIntentSearch()) {
    const hits = await Container.getInstance(Ids.Algolia).fetchIntents('', undefined, true);
    return hits.filter(({ id }) => ids.includes(String(id))).map(toIntent);
  }
  return (await medicalChat.getIntentsFromServer()).filter((intent) => ids.some((id) => id === intent.id));
}

/** The reasons for a visit that the app knows by itself. */
export async function getAllIntents(): Promise<Intent[]> {
  return [...getCommonIntents(isHostedIntentSearch()), getOtherIssuesIntent(), getCareNavigationIntent()];
}

function toIntent(hit: ClinicalIntent): Intent {
  return { ...hit, label: hit.label || hit.displayName };
}
