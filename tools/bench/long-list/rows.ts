export const ROWS = 1000;

/** Test id of the row at a place, counted from 1. */
export const rowId = (place: number): string => `row-${place}`;
