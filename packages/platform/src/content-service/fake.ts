import type { ContentChanges, ContentService, ContentServiceSettings } from './types';

const noChanges: ContentChanges = {
  entries: [],
  assets: [],
  deletedEntries: [],
  deletedAssets: [],
  nextSyncToken: 'fake-token',
};

export const fakeContentService = {
  /** Answers every synchronisation; an error rejects it. */
  answer: noChanges as ContentChanges | Error | Promise<ContentChanges>,
  calls: [] as Array<{ settings: ContentServiceSettings; nextSyncToken: string | undefined }>,
};

export const contentService: ContentService = {
  sync: async (settings, nextSyncToken) => {
    fakeContentService.calls.push({ settings, nextSyncToken });
    const answer = await fakeContentService.answer;
    if (answer instanceof Error) throw answer;
    return answer;
  },
};
