/** What the health plan's pages say in the address of the last one; nothing for any page before it. */
export function readPellorResult(address: string): Record<string, string> | undefined {
  if (!URL.canParse(address)) return undefined;
  const result = Object.fromEntries(new URL(address).searchParams);
  return result.provider === 'pellor' && result.method === 'postMessage' ? result : undefined;
}
