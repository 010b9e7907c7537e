import type { EntrySkeletonType } from 'contentful';
import type { ContentService } from './types';

/** "cdn.example.com", or the whole address of a service that answers elsewhere: "http://localhost:4000/content". */
const HOST = /^(?:(https?):\/\/)?([^/]+)(\/.*)?$/;

export const contentService: ContentService = {
  sync: async ({ accessToken, space, host }, nextSyncToken) => {
    const { createClient } = await import('contentful');
    const [, scheme, name = host, basePath] = HOST.exec(host) ?? [];
    const client = createClient({ accessToken, space, host: name, basePath, insecure: scheme === 'http' });

    const changes = await client.withoutLinkResolution.sync<EntrySkeletonType, 'WITH_ALL_LOCALES'>(
      nextSyncToken ? { nextSyncToken } : { initial: true },
    );
    if (!changes.nextSyncToken) throw new Error('The content service ended a synchronisation without a token');
    return { ...changes, nextSyncToken: changes.nextSyncToken };
  },
};
