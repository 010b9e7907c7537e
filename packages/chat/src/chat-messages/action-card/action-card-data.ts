import type { ContentImage } from '#/services/src/contracts/content';

/** The texts and pictures of an action card and of its screen, ready to be shown. */
export interface ActionCardData {
  title?: string | null;
  cardTitle?: string | null;
  shortDescription?: string | null;
  /** Markdown. */
  longDescription?: string | null;
  actionText?: string | null;
  cardImage?: ContentImage;
  headerImage?: ContentImage;
  /** With it the card opens the condition's pages instead of the result screen. */
  conditionId?: string;
  riskGroup?: string | null;
  /** A colour as it stands, not a name. */
  riskGroupColor?: string | null;
}
