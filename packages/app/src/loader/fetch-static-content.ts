import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

/** The app has no use for them; a developer who measures the start puts it here. `sizes` are numbers of texts. */
export const loadingEventsLogs = {
  contentFetchedFromStorage(_sizes: Record<string, number>): void {},
  contentFetchedFromServer(_sizes: Record<string, number>, _hadStoredCopy: boolean): void {},
};

/** Only the first start waits for these texts. Later ones use the stored copy, and a fresh one when it is there. */
export async function fetchStaticContent(): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  const stored = await content.getStaticContentFromStorage();
  if (stored) content.setStaticContentCache(stored);
  loadingEventsLogs.contentFetchedFromStorage(content.getStaticContentDataForLogs());
  const fetched = content
    .fetchStaticContent()
    .then(() => loadingEventsLogs.contentFetchedFromServer(content.getStaticContentDataForLogs(), !!stored));
  if (!stored) await fetched;
}
