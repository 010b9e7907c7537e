import type { Sendable } from './sendable';

/** All that the clinician can send. Each has a file in `sendables/`; the first that a member's words ask for is sent. */
export const sendables: Sendable[] = [];
