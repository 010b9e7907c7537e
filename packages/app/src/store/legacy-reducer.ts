/** Keeps what older versions of the app stored; nothing reads or changes it any more. */
export const legacyReducer = (state: unknown = null) => state;
