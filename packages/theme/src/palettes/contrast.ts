/** From 1 for colours of one brightness to 21 for black and white, as the accessibility guidelines reckon it. */
export function contrast(color: string, ground: string): number {
  const [dark = 0, light = 0] = [luminance(color), luminance(ground)].sort((a, b) => a - b);
  return (light + 0.05) / (dark + 0.05);
}

/** What they ask of a text. */
export const READABLE = 4.5;
/** What they ask of large texts, and of the outline of a control. */
export const VISIBLE = 3;

function luminance(color: string): number {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((start) => {
    const share = Number.parseInt(color.slice(start, start + 2), 16) / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}
