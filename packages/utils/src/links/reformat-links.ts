import { toPlainText } from '../text/to-plain-text';
import { type FoundLink, findLinks } from './find-links';

const MARKDOWN_LINK = '\\[[^\\]]*\\]\\([^)]*\\)|<[^<>\\s]+>';

/** Makes the bare addresses of a Markdown text links; addresses that are links already stay as they are. */
export function reformatLinks(
  text: string | undefined,
  getLabel: (value: string, type: FoundLink['type']) => string = (value) => value,
): string {
  if (!text) return '';
  const links = new Map(findLinks(toPlainText(text)).map((link) => [link.value, link]));
  if (!links.size) return text;
  // The longest comes first: one address may be the beginning of another.
  const addresses = [...links.keys()].sort((one, other) => other.length - one.length).map(escapeForPattern);
  return text.replace(new RegExp([MARKDOWN_LINK, ...addresses].join('|'), 'g'), (match) => {
    const link = links.get(match);
    return link ? `[${getLabel(link.value, link.type)}](${link.href})` : match;
  });
}

function escapeForPattern(text: string): string {
  return text.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
}
