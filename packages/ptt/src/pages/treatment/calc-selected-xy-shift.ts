/** Of the radius. */
const SHIFT_FACTOR = 0.1;

/** How far the selected slice stands out of the pie. Shares are points of a hundred, clockwise from the top. */
export function calcSelectedXYShift(shares: number[], selected: number, radius: number): { x: number; y: number } {
  const own = shares[selected];
  if (own === undefined) return { x: 0, y: 0 };
  const middle = shares.slice(0, selected).reduce((sum, share) => sum + share, own / 2);
  const angle = ((middle * 3.6 - 90) * Math.PI) / 180;
  return { x: Math.cos(angle) * radius * SHIFT_FACTOR, y: Math.sin(angle) * radius * SHIFT_FACTOR };
}
