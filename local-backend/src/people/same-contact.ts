/** Whether two phone numbers or e-mail addresses are one, however they are written. */
export function sameContact(one: string | undefined, other: string | undefined): boolean {
  return Boolean(one && other) && plain(one) === plain(other);
}

function plain(contact = ''): string {
  return contact.includes('@') ? contact.trim().toLowerCase() : contact.replace(/\D/g, '');
}
