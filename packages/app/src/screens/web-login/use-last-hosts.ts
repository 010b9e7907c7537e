import { useRef } from 'react';

/**
 * Where a web view is and where it came from. A result that stands in an address is worth no more than the page that led
 * there: any page can send the view to any address.
 */
export function useLastHosts() {
  const hosts = useRef<string[]>([]);
  return {
    /** Call it with every address that begins to load. */
    arriveAt(address: string): void {
      if (URL.canParse(address)) hosts.current = [...hosts.current.slice(-1), new URL(address).host];
    },
    /** False for the first address, to which no page has led. */
    areAll(isTrusted: (host: string) => boolean): boolean {
      return hosts.current.length === 2 && hosts.current.every(isTrusted);
    },
  };
}
