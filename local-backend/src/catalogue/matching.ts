/** The entries whose name has a word that begins with each typed word; all of them for an empty text. */
export function matching<Entry extends { name: string; alsoKnownAs?: string }>(
  entries: Entry[],
  typed = '',
  limit?: number,
): Entry[] {
  const words = plain(typed).split(' ').filter(Boolean);
  const found = entries.filter(({ name, alsoKnownAs = '' }) => {
    const own = plain(`${name} ${alsoKnownAs}`).split(' ');
    return words.every((word) => own.some((part) => part.startsWith(word)));
  });
  return found.slice(0, limit);
}

export function plain(text: string): string {
  return text
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, ' ')
    .trim();
}
