import type { ServerMessage } from '../chat';

/** Asks the member to pick an entry of the search list that `subtype` names. */
export interface SelectionMessage extends ServerMessage {
  searchBarHint?: { resolved?: { value?: string } };
  /** What the answer reads when the search is cancelled. */
  onCancelText?: { resolved?: { value?: string } };
}

/** The `data` of a "selectionAnswer". */
export interface SelectionAnswer {
  /** Null for a cancelled search, and absent where the member typed something that the list doesn't have. */
  shortCode?: string | null;
  text: string;
}
