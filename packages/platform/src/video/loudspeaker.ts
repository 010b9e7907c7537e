/** A browser plays a call as it plays everything else. */
export const loudspeaker = { start() {}, stop() {} };
