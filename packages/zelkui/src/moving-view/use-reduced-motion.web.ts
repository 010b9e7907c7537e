const query = matchMedia('(prefers-reduced-motion: reduce)');

/** Whether somebody asked their system for less motion. */
export const useReducedMotion = (): boolean => query.matches;
