/** Milliseconds within which a second tap belongs to the first. What has taken the place of the pressed control ignores it. */
export const DOUBLE_TAP = 300;
