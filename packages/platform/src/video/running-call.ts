/** A browser plays a call as it plays everything else, and takes no device away. */
export const runningCall = { start(_renewCamera: () => void) {}, addDevice() {}, stop() {} };
