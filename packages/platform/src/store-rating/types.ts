export interface StoreRating {
  /** Shows the store's rating prompt for this app; false where the store has none. */
  request(): Promise<boolean>;
}
