/** Implemented in `app/src/registrations/plain-registrations`. */
export interface MultiMember {
  isPedsAlpha(): boolean;
}
