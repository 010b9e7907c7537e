import type { ServerMessage } from '../chat';

/** A page over the chat. The one there is has the subtype "peds_ear_infection". */
export type PopupMessage = ServerMessage<{
  image_url?: string;
  texts?: {
    title?: string;
    first_paragraph?: string;
    second_paragraph?: string;
    cta?: string;
    secondary_button?: string;
  };
}>;
