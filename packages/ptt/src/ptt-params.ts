import type { ContentContext, ContentVariables } from '#/services/src/contracts/content';
import type { Routes } from '#/services/src/routes';
import type { ResultsCallToAction, ResultsOffer } from '#/wire/src/chat';
import type { PTTPage } from '#/wire/src/ptt';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.PttPtv]: PttParams;
  }
}

/** What an interview's results say of a condition. Its pages themselves don't. */
export interface Severity {
  isAlpha?: boolean;
  isSevere?: boolean;
}

export interface PttParams extends Severity {
  /** Without one the pages are loaded by the condition alone. */
  chatId?: string;
  conditionId: string;
  /** The condition's name, which heads the screen when its pages fail to load. */
  condition?: string;
  /** Ids of all conditions of the results, in their order. The last page leads on to the next of them. */
  allConditions?: string[];
  /** Theirs, by id. */
  severities?: Record<string, Severity>;
  zelkmdPromoData?: ResultsCallToAction;
  onPressZelkMdPromo?: (offer: ResultsOffer) => void;
  contentContext?: ContentContext;
  variables?: ContentVariables;
  /** Unless it is false, the report lies between these pages and the chat, and the promotion closes both. */
  fromIRR?: boolean;
  /** Openers pass these two along, and nothing reads them. */
  plm?: string | number;
  showCta?: boolean;
}

/** What each page is handed beside its own record. */
export interface PageValues
  extends Severity,
    Pick<PttParams, 'conditionId' | 'chatId' | 'allConditions' | 'contentContext' | 'variables'> {
  /** Shows the page with this index. */
  pageTo: (index: number) => void;
  /** How many people like the member had the condition. */
  plm: number | undefined;
  /** The kind of the page that follows. The first page and the last have none. */
  nextType: PTTPage['type'] | false;
  /** All pages of a screen share it. */
  followUpScheduled: boolean;
  scheduleFollowUp: () => void;
}
