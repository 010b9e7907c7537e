import { US_STATES } from '#/wire/src/states';

const NOT_SERVED = ['AK', 'MN', 'HI', 'NC'];

/** Where medication ships to while the service's own list is not at hand. */
export const US_ED_STATES = US_STATES.filter(({ value }) => !NOT_SERVED.includes(value));
