import LinkifyIt from 'linkify-it';

export interface FoundLink {
  type: 'url' | 'email';
  /** As written. */
  value: string;
  /** To open. */
  href: string;
}

const finder = new LinkifyIt();

/** Web and e-mail addresses in a plain text. */
export function findLinks(text: string): FoundLink[] {
  return (finder.match(text) ?? []).map(({ schema, raw, url }) => ({
    type: schema === 'mailto:' ? 'email' : 'url',
    value: raw,
    // Written without a scheme.
    href: schema ? url : `https://${raw}`,
  }));
}
