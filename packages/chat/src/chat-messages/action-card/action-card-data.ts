import type { ContentImage } from '#/services/src/contracts/content';

/** The texts and pictures of an action card and of its screen, ready to be shown. */
export interface ActionCardData {
  title: string;
  cardTitle: string;
  shortDescription: string;
  /** Markdown. */
  longDescription: string;
  actionText: string;
  cardImage?: ContentImage;
  headerImage?: ContentImage;
  /** With it the card opens the condition's pages instead of the result screen. */
  conditionId?: string;
  riskGroup?: string;
  /** A colour as it stands, not a name. */
  riskGroupColor?: string;
}
