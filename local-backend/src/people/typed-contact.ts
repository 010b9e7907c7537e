/** As accounts keep it: an address, or a number with its country, which people leave out. */
export function readContact(typed: string): string {
  if (typed.includes('@')) return typed.trim();
  const digits = typed.replace(/\D/g, '');
  return digits.length === 10 ? `+1${digits}` : `+${digits}`;
}
