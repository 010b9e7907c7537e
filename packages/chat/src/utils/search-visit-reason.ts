import { navigateToIntentSearch } from '#/common-components/src/intent-search/navigate-to-intent-search';
import { readFlag } from '#/utils/src/feature-flags/read-flag';
import { IntentType } from '#/wire/src/search';

/** For the chat's patient. In the partners' editions a visit begins with its reason, not with its time. */
export function searchVisitReason(memberId: string | undefined): void {
  const types = readFlag('enable-acute-conditions-only', false) ? [IntentType.Sav, IntentType.Condition] : undefined;
  const showsCommonIntents = readFlag('enable-generic-search-common-results', false);
  navigateToIntentSearch(types, showsCommonIntents, 'scheduling-visit-intake-key', memberId);
}
