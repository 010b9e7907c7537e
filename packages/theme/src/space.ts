/** Step n is 5 times n. */
export const space = [0, 5, 10, 15, 20, 25, 30, 35, 40, 45, 50] as const;
