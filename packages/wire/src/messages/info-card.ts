import type { ServerMessage } from '../chat';

/** Introduces the clinician who has joined. */
export type InfoCardMessage = ServerMessage<InfoCardData>;

export type InfoCardData = {
  /** The clinician's name. */
  title?: string;
  /** Takes the place of `title`; content keys stand in braces. */
  titleContent?: string;
  description?: string;
  /** Takes the place of `description`; content keys stand in braces. */
  descriptionContent?: string;
  /** A content key or plain text, as is `cardName`, the title of the profile. */
  caption?: string;
  cardName?: string;
  /** Address of a picture. */
  pic?: string;
  /** With it the card opens the profile. The first item is the clinician's "about me". */
  extraInfo?: { data?: InfoItem[] };
};

/** Each a content key or plain text. */
export interface InfoItem {
  title?: string;
  body?: string;
}
