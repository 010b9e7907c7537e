interface AddressLines {
  line1?: string;
  line2?: string;
  city?: string;
  state?: string;
  postalCode?: string;
}

export function formatFirstLineAddress({ line1 = '', line2 }: AddressLines): string {
  return line2 ? `${line1}, ${line2}` : line1;
}

export function formatSecondLineAddress({ city = '', state, postalCode }: AddressLines): string {
  return [city, ...[state, postalCode].filter(Boolean)].join(', ');
}
