import type { SharedContent, Sharing } from './types';

export const fakeSharing = {
  shared: [] as SharedContent[],
  sharedFiles: [] as Array<{ path: string; mimeType: string }>,
  /** Whether the person goes through with it or closes the sheet. */
  completes: true,
  /** While set, the sheet can't be shown and sharing rejects with it. */
  error: undefined as Error | undefined,
  reset() {
    Object.assign(fakeSharing, { shared: [], sharedFiles: [], completes: true, error: undefined });
  },
};

export const sharing: Sharing = {
  async share(content) {
    if (fakeSharing.error) throw fakeSharing.error;
    fakeSharing.shared.push(content);
    return fakeSharing.completes;
  },
  async shareFile(path, mimeType) {
    if (fakeSharing.error) throw fakeSharing.error;
    fakeSharing.sharedFiles.push({ path, mimeType });
  },
};
