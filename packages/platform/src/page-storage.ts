/** What the browser doesn't store. */
const unstored = new Map<string, string>();

/**
 * The storage that all tabs of a browser share. Browsers can refuse it, also while the code loads, or have no room left.
 * What they don't take is kept until the page is closed: nobody is kept from using the app by it.
 */
export const pageStorage = {
  getItem: (key: string): string | null => unstored.get(key) ?? attempt(() => localStorage.getItem(key)) ?? null,

  setItem(key: string, value: string): void {
    unstored.delete(key);
    const isStored = attempt(() => {
      localStorage.setItem(key, value);
      return true;
    });
    if (isStored) return;
    // The former value must not come back when the page is opened again.
    pageStorage.removeItem(key);
    unstored.set(key, value);
  },

  removeItem(key: string): void {
    unstored.delete(key);
    attempt(() => localStorage.removeItem(key));
  },

  keys: (): string[] => [...new Set([...(attempt(() => Object.keys(localStorage)) ?? []), ...unstored.keys()])],
};

/** Ends with its tab, and outlasts a reload. */
export const tabStorage = {
  getItem: (key: string): string | null => attempt(() => sessionStorage.getItem(key)) ?? null,
  /** False where the browser refuses it. */
  setItem: (key: string, value: string): boolean =>
    attempt(() => {
      sessionStorage.setItem(key, value);
      return true;
    }) ?? false,
  removeItem: (key: string): void => attempt(() => sessionStorage.removeItem(key)),
};

function attempt<Result>(use: () => Result): Result | undefined {
  try {
    return use();
  } catch {
    return undefined;
  }
}
