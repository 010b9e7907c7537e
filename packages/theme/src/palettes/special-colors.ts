/** Red, green and blue from 0 to 255, then the opacity. */
export type SpecialColors = Record<string, readonly [red: number, green: number, blue: number, opacity: number]>;

export const specialColors: SpecialColors = {
  general_action_rgb: [43, 143, 255, 1],
};
