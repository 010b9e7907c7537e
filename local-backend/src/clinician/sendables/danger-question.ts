/*
 * Asks whether anybody is in danger; only an answer of exactly false brings no help text, so an
 * unclear one counts as yes.
 */
import { HELP, IN_DANGER } from '../../safety/dangers';
import { advice, ask, type Sendable, words } from '../sendable';

/** Typed words only make her ask. */
export const dangerQuestion: Sendable = {
  name: 'danger-question',
  label: 'Question whether anybody is in danger',
  say: () => [words(IN_DANGER), ask({ subtype: 'yes-no', data: {} })],
  hear: (_, { data }) => (data?.value === false ? [] : [advice(HELP)]),
};
