/** Holds nothing; screens fetch it all the same. */
export type RemoteConfig = Record<string, never>;
