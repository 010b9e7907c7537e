/** The scale runs from 0, hours, to this step, a lifetime. */
export const LAST_STEP = 5;

/** A range that begins with one of these says that recovery has no place on the scale. */
const OFF_SCALE = [6, 7];

export function isOnScale([first]: number[]): boolean {
  return first !== undefined && !OFF_SCALE.includes(first);
}

/** The first and the last step that a range covers. */
export function stepsOf(range: number[]): [first: number, last: number] {
  return [clamp(Math.min(...range), LAST_STEP), clamp(Math.max(...range), LAST_STEP)];
}

/** Where the coloured band begins and ends, from 0 to 1. A single step reaches half-way to its neighbours. */
export function calculateLocations(range: number[]): [from: number, to: number] {
  const [first, last] = stepsOf(range);
  const reach = first === last ? 0.5 : 0;
  return [clamp((first - reach) / LAST_STEP, 1), clamp((last + reach) / LAST_STEP, 1)];
}

function clamp(value: number, most: number): number {
  return Math.min(Math.max(value, 0), most);
}
