/** What a partner's build has of its own. */
export interface Edition {
  /** Shown below the app's icon. */
  appName: string;
  /** Store identity, and the scheme of the app's own links. */
  bundleId: string;
  /** The colour behind the icon's mark. */
  iconGround: string;
  /** Build keys that differ from the main edition's. */
  values: Record<string, string>;
}
