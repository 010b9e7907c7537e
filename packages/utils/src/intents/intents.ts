import type { SelectedIntent } from '#/wire/src/search';

/** The intent of every visit of a child under three. */
export const INTENT_ID_FOR_PEDS_UNDER_3_YEARS = '322';

/** "322, 17"; absent without intents. */
export function getIntentIdsFromArray(intents: Pick<SelectedIntent, 'id'>[] | undefined): string | undefined {
  return intents?.map(({ id }) => id).join(', ') || undefined;
}
