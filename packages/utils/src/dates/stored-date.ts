/*
 * Keeps a date in the key-value store as decimal text of its milliseconds, and reads it back.
 */
import { keyValueStore } from '#/platform/src/key-value-store';

// Nothing in the app keeps such a date yet.

export function setAsyncStorageItemDate(key: string, date: Date): Promise<void> {
  return keyValueStore.setItem(key, String(date.getTime()));
}

export async function getAsyncStorageItemDate(key: string, fallback: Date = new Date()): Promise<Date> {
  // A missing key becomes the empty text, which parses to NaN and so gives the fallback.
  const milliseconds = Number.parseInt((await keyValueStore.getItem(key)) ?? '', 10);
  return Number.isNaN(milliseconds) ? fallback : new Date(milliseconds);
}
