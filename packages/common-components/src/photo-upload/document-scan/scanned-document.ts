import { Gender, parse } from 'aamva-parser';

export interface DocumentDate {
  day: number;
  /** From 1. */
  month: number;
  year: number;
}

export interface DocumentFields {
  firstName: string;
  lastName: string;
  address: string;
  sex?: 'M' | 'F' | 'X';
  dateOfBirth: DocumentDate;
  dateOfExpiry: DocumentDate;
  /** The names as the barcode has them, which count before those read from the print. */
  barcode?: { firstName?: string; lastName?: string };
}

/** What the scanner found. The pictures are base64. */
export interface ScannedDocument extends DocumentFields {
  frontImage: string;
  /** Only where both sides were asked for. */
  backImage?: string;
}

const SEXES = { [Gender.Male]: 'M', [Gender.Female]: 'F', [Gender.Other]: 'X', [Gender.Unknown]: undefined } as const;

/** Reads the barcode of a North American licence. A boarding pass has the same kind, and gives nothing. */
export function readLicence(barcode: string): DocumentFields | undefined {
  const { firstName, lastName, gender, dateOfBirth, expirationDate, ...licence } = parse(barcode);
  if (!firstName || !lastName || !dateOfBirth || !expirationDate) return undefined;
  const address = [licence.streetAddress, licence.city, licence.state, licence.postalCode];
  return {
    firstName,
    lastName,
    address: address.map((piece) => piece?.replaceAll(',', '') ?? '').join(', '),
    sex: gender && SEXES[gender],
    dateOfBirth: toDocumentDate(dateOfBirth),
    dateOfExpiry: toDocumentDate(expirationDate),
    barcode: { firstName, lastName },
  };
}

function toDocumentDate(date: Date): DocumentDate {
  return { day: date.getDate(), month: date.getMonth() + 1, year: date.getFullYear() };
}
