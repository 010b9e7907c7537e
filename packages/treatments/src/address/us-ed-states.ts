import { US_STATES } from '#/wire/src/states';

/** The two letters of each state, by themselves. */
export const UsStateCode = Object.fromEntries(US_STATES.map(({ value }) => [value, value]));

const NOT_SERVED = [UsStateCode.AK, UsStateCode.MN, UsStateCode.HI, UsStateCode.NC];

/** Where medication ships to while the service's own list is not at hand. */
export const US_ED_STATES = US_STATES.filter(({ value }) => !NOT_SERVED.includes(value));
