/** Entries and assets as the service keeps them: links unresolved, a value a locale for every field. */
export interface ContentRecord {
  sys: { id: string; type: string; contentType?: { sys: { id: string } } };
  fields: Record<string, Record<string, unknown>>;
}

export interface ContentChanges {
  entries: ContentRecord[];
  assets: ContentRecord[];
  deletedEntries: Array<{ sys: { id: string } }>;
  deletedAssets: Array<{ sys: { id: string } }>;
  nextSyncToken: string;
}

export interface ContentServiceSettings {
  accessToken: string;
  space: string;
  host: string;
}

export interface ContentService {
  /** All content without a token, else what changed since the call that gave the token. */
  sync(settings: ContentServiceSettings, nextSyncToken?: string): Promise<ContentChanges>;
}
