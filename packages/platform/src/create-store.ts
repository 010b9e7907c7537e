import { promisifyRequest, type UseStore } from 'idb-keyval';

/**
 * A database of the browser's with one store. Safari keeps a page that was left, with its open transactions, and the next
 * page would wait for them. So they are committed as soon as their requests are made, and `use` makes all of its at once.
 */
export function createStore(database: string, name: string): UseStore {
  let opening: Promise<IDBDatabase> | undefined;
  const open = async () => {
    const request = indexedDB.open(database);
    request.onupgradeneeded = () => {
      request.result.createObjectStore(name);
      request.transaction?.commit();
    };
    try {
      const opened = await promisifyRequest(request);
      // Safari may close it by itself.
      opened.onclose = () => (opening = undefined);
      return opened;
    } catch (error) {
      opening = undefined;
      throw error;
    }
  };

  return async (mode, use) => {
    opening ??= open();
    const transaction = (await opening).transaction(name, mode);
    const result = use(transaction.objectStore(name));
    transaction.commit();
    return result;
  };
}
