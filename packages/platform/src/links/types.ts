export interface Subscription {
  remove(): void;
}

export interface Links {
  /** The link that started the app; `null` when it was started otherwise. */
  getInitialURL(): Promise<string | null>;
  addListener(listener: (url: string) => void): Subscription;
  canOpenURL(url: string): Promise<boolean>;
  /** Rejects when nothing on the phone opens the address. */
  openURL(url: string): Promise<void>;
  /** Whether the phone has an in-app browser. */
  canOpenBrowser(): Promise<boolean>;
  openBrowser(url: string): Promise<void>;
  openSettings(): Promise<void>;
  /** The inbox, after a choice where the phone has several mail apps; rejects where it has none. */
  openMailApp(): Promise<void>;
}
