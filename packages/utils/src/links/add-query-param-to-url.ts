/** Replaces a parameter of that name. Without a name or a value nothing is set. */
export function addQueryParamToUrl(url: string, name: string | undefined, value: string | undefined): string {
  if (!name || !value) return url;
  const [, path, query, fragment] = /^([^?#]*)\??([^#]*)(.*)$/s.exec(url) ?? [];
  const parameters = new URLSearchParams(query);
  parameters.set(name, value);
  return `${path}?${parameters}${fragment}`;
}
