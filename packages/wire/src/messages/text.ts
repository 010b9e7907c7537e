import type { ServerMessage, ServerText } from '../chat';

/** A sentence of the interviewer, or what the member and a clinician write to each other. */
export interface TextMessage extends ServerMessage<{ text?: string | ServerText }> {
  contentful?: { text?: string; attachment_title?: string };
  /** Of type "attachment" when the text links to a shared file. */
  base_message?: Attachment;
  should_scroll_to_start?: boolean;
}

export interface Attachment {
  type: string;
  content_type?: string;
}
