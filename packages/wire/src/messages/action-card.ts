import type { ServerMessage } from '../chat';
import type { Wording } from './question';
import type { AppPicture } from './results';

/** Sums up an assessment. Its `subtype` is one of `ActionCardTypes`. */
export type ActionCardMessage = ServerMessage<{
  title?: Wording;
  card_title?: Wording;
  short_description?: Wording;
  long_description?: Wording;
  action_text?: Wording;
  card_image?: AppPicture;
  header_image?: AppPicture;
  /** A COVID result may lead to the pages of a condition. */
  condition_id?: string;
  /** Of a follow-up. The colour resolves to a value such as "#B3261E". */
  risk_group?: Wording;
  risk_group_color?: Wording;
  /** Of a sub-acute result: the code of the content entry "condition" that names it. */
  condition_content?: string;
}>;
