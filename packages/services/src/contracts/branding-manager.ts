export interface BrandingManager {
  isPoweredByVisible(): boolean;
}
