import LinkifyIt, { type Match } from 'linkify-it';

export interface FoundLink {
  type: 'url' | 'email';
  /** As written. */
  value: string;
  /** To open. */
  href: string;
  /** Where it stands in the text. */
  index: number;
}

const finder = new LinkifyIt();

/** Web and e-mail addresses in a plain text. */
export function findLinks(text: string): FoundLink[] {
  return (finder.match(text) ?? []).filter(isAddress).map(({ schema, raw, url, index }) => ({
    type: schema === 'mailto:' ? 'email' : 'url',
    value: raw,
    // Written without a scheme.
    href: schema ? url : `https://${raw}`,
    index,
  }));
}

const WEB_HOST = /^(www\.|.+\.((com|edu|gov|mil|net|org)(\.[a-z]{2})?|co\.[a-z]{2})$)/;

/** Most countries' endings are words, too: a missing space makes "twice daily.It" of two sentences. */
function isAddress({ schema, raw }: Match): boolean {
  if (schema && schema !== '//') return true;
  const [host = ''] = raw.replace(/^\/\//, '').split(/[/?#:]/);
  return WEB_HOST.test(host === host.toUpperCase() ? host.toLowerCase() : host);
}
