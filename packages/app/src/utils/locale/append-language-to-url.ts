import { drelmContentful } from '../contentful/content-store';

/** Tells a web page the member's language: `language=es_US&lang=es`. */
export function appendLanguageToUrl(address: string): string {
  if (!drelmContentful.locale || !URL.canParse(address)) return address;
  const language = drelmContentful.locale.replace('-', '_');
  const url = new URL(address);
  url.searchParams.set('language', language);
  url.searchParams.set('lang', language.slice(0, 2));
  // Setting a parameter has written every space as a plus, which not every page reads as one.
  url.search = url.search.replaceAll('+', '%20');
  return url.toString();
}
