/** By a member's place in the list. White text is readable on each. */
export const memberColors = [
  '#2b6a8f',
  '#8a4b7d',
  '#4f6f2f',
  '#a04a2c',
  '#4d5aa8',
  '#1f7268',
  '#7a5b1e',
  '#9a3f5c',
] as const;
