/** 1002003 for version "1.2.3". A store takes an upload only if its number is higher than that of the last one. */
export function toBuildNumber(version: string): number {
  const parts = /^(\d{1,3})\.(\d{1,3})\.(\d{1,3})$/.exec(version)?.slice(1);
  if (!parts) throw new Error(`The version "${version}" has to be three numbers below 1000, such as "1.2.3"`);
  return parts.reduce((number, part) => number * 1000 + Number(part), 0);
}
