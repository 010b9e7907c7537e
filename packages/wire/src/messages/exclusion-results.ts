import type { ServerMessage } from '../chat';

/** Ends a conversation about something that the app can't give care for. */
export interface ExclusionResultsMessage extends ServerMessage<{ chat_id?: string }> {
  /** The texts of the page: "header_title", "title_text", "main_content", "primary_button" and so on. */
  content?: Record<string, string>;
}
