/** Holds nothing; screens fetch it all the same. Implemented in `app/src/registrations/plain-registrations`. */
export type RemoteConfig = Record<string, never>;
