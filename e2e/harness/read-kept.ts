import type { Page } from 'playwright-core';

/** All that the app keeps in the browser, as one text. Of what is sealed only the name can be read. */
export function readKept(page: Page): Promise<string> {
  return page.evaluate(async () => {
    const done = (request: IDBRequest) =>
      new Promise((resolve, reject) => {
        request.onsuccess = resolve;
        request.onerror = reject;
      });
    const kept = Object.entries(localStorage).map(([name, value]) => `${name}: ${value}`);
    for (const { name = '' } of await indexedDB.databases()) {
      const opening = indexedDB.open(name);
      await done(opening);
      for (const table of opening.result.objectStoreNames) {
        const store = opening.result.transaction(table).objectStore(table);
        const [keys, values] = [store.getAllKeys(), store.getAll()];
        await done(values);
        for (const [index, value] of values.result.entries()) {
          const text = ArrayBuffer.isView(value) ? new TextDecoder().decode(value) : JSON.stringify(value);
          kept.push(`${keys.result[index]}: ${text}`);
        }
      }
      opening.result.close();
    }
    // Chance may write any word into a sealed text.
    return kept.join('\n').replace(/\bv1\.[\w+/=]+/g, '(sealed)');
  });
}
