export interface SharedContent {
  title?: string;
  message?: string;
  subject?: string;
  url?: string;
}

export interface Sharing {
  /** Resolves false when the person closes the sheet; Android doesn't tell, and counts as shared. */
  share(content: SharedContent): Promise<boolean>;
  /** Shares a file of the `files` facility under the name its path ends in; resolves when the sheet is closed. */
  shareFile(path: string, mimeType: string): Promise<void>;
}
