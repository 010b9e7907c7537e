/** From and to which age people count as of the same age. */
export function getAgeGroup(age: number): [from: number, to: number] {
  return [Math.max(age - 3, 18), Math.max(age + 3, 24)];
}
