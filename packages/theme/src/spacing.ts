/** The one scale for gaps, margins and padding, in points. The theme's `space` is for the older controls only. */
export const Spacing = {
  /** Between a title and its caption. */
  tight: 4,
  inGroup: 8,
  /** Also between buttons. */
  betweenCards: 12,
  inCard: 16,
  betweenFields: 16,
  /** At both sides of a screen, for content and footer alike. */
  margin: 20,
  underHeader: 24,
  betweenSections: 32,
} as const;
