/** Of a doctor with an academic title, those of the two names behind it. */
export function getInitials(name = ''): string {
  const [, behindTitle] = /Dr\. (\w+(?:\s+\w+)?)/.exec(name) ?? [];
  return (behindTitle ?? name)
    .split(' ')
    .map((part) => part.charAt(0).toUpperCase())
    .join('');
}
