import { EVENT_CONTENTFUL_DID_LOAD_COMPLEMENTARY, waitOnce } from '#/utils/src/events/events';
import { drelmContentful } from './content-store';

/** Waits until the content kept on the device is loaded, and then gives what the function reads from it. */
export async function ensureComplementary<Result>(read: () => Result): Promise<Result> {
  if (!drelmContentful.isComplementaryAvailable) await waitOnce(EVENT_CONTENTFUL_DID_LOAD_COMPLEMENTARY);
  return read();
}
