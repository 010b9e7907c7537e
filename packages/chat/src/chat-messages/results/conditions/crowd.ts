export const CROWD = 100;

/**
 * How many of a hundred people had each condition. Nothing where the likelihoods are no shares of one whole, or too
 * small for anybody: a picture of a crowd would then say what isn't so.
 */
export function splitCrowd(likelihoods: Array<number | undefined>): number[] | undefined {
  const total = likelihoods.reduce<number>((sum, prob = 0) => sum + prob, 0);
  if (!(total > 0 && total < 1.01)) return undefined;
  let left = CROWD;
  const counts = likelihoods.map((prob = 0) => {
    // Shares that were all rounded up come to more than there are people.
    const people = Math.min(left, Math.round(prob * CROWD));
    left -= people;
    return people;
  });
  return left < CROWD ? counts : undefined;
}
