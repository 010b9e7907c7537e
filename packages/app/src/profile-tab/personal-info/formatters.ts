const LONGEST_ADDRESS = 20;

// For the view of the personal details, which nothing in the app shows yet.

/** "1987-03-04", also with a time behind it, reads "03/04/1987". Anything else is shown as it is stored. */
export function formatDob(dob: string | undefined): string | undefined {
  return dob?.replace(/^(\d+)-(\d+)-(\d+).*$/, '$2/$3/$1');
}

/** Only an American number is grouped, and only for a member who lives there. */
export function formatPhoneNumber(phone: string, isUserInUS: boolean): string {
  return isUserInUS ? phone.replace(/^\+1(\d{3})(\d{3})(\d{4})$/, '+1 ($1) $2-$3') : phone;
}

export function formatEmailAddress(address = ''): string {
  return address.length > LONGEST_ADDRESS ? `${address.slice(0, LONGEST_ADDRESS - 3)}...` : address;
}
