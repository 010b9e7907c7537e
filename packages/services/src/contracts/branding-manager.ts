/** Implemented in `app/src/registrations/plain-registrations`. */
export interface BrandingManager {
  isPoweredByVisible(): boolean;
}
