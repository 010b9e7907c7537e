import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

/** Only the first start waits for these texts. Later ones use the stored copy, and a fresh one when it is there. */
export async function fetchStaticContent(): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  const stored = await content.getStaticContentFromStorage();
  if (stored) content.setStaticContentCache(stored);
  const fetched = content.fetchStaticContent();
  if (!stored) await fetched;
}
