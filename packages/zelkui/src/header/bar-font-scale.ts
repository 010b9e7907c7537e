/** A bar has two lines at most: there a larger letter costs more words than it makes readable. */
export const BAR_FONT_SCALE = 1.2;
