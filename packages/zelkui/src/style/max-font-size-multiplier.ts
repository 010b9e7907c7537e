/** How far the phone's text size may enlarge a text. Every screen is laid out to hold texts of this size. */
export function maxFontSizeMultiplier(): number | undefined {
  return 2;
}
