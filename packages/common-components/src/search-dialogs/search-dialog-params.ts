import type { AnalyticsProperties } from '#/services/src/contracts/analytics';
import type { ContentContext } from '#/services/src/contracts/content';
import type { IntentResultAction } from '#/wire/src/search';
import type { SearchItem } from '../search/search-item';

export interface SearchDialogParams {
  /** The name under which a list is registered: "symptoms", "options", "prescribable" … */
  type: string;
  /**
   * The dialog closes itself afterwards. As a method its parameters are compared both ways: each opener names the record
   * that its list yields.
   */
  onSubmit(item: SearchItem, contentContext?: ContentContext, onCTAPress?: () => void): void;
  /** Closing the dialog is then the opener's business, unless `closeOnCancel` is set. */
  onCancel?: () => void;
  closeOnCancel?: boolean;
  contentContext?: ContentContext;
  /** For the search bar's events, in place of the list's own. */
  analyticsExtraOverride?: AnalyticsProperties;
  onCTAPress?: () => void;
  searchBarHint?: string;
  defaultSearchValue?: string;

  // What the lists read
  excludeActions?: IntentResultAction[];
  options?: readonly SearchableOption[] | Record<string, SearchableOption>;
  chatId?: string;
  caseId?: string;
  visitId?: string;
  memberId?: string;
  isAdditionalComplaint?: boolean;
}

/** An option of a question. It comes back whole, with its id as `code` and its text as `name`. */
export interface SearchableOption {
  id?: string;
  option_id?: string;
  content?: string;
}
