import { createLogger } from '#/utils/src/logging/create-logger';
import type { DocumentDate, DocumentFields, ScannedDocument } from './scanned-document';

const log = createLogger('common-components/src/photo-upload/document-scan/scan-record');

type Address = Record<'street' | 'city' | 'state' | 'zipCode', string>;

export interface IdScanResult extends Address, Pick<DocumentFields, 'isNameUnsure'> {
  firstName: string;
  lastName: string;
  sex: DocumentFields['sex'];
  /** At local midnight, as `expirationDate` is. */
  dob: Date;
  expirationDate: Date;
  /** The front, base64. */
  image: string;
  backImage?: string;
}

export function handleResult({ frontImage, backImage, ...fields }: ScannedDocument): IdScanResult {
  return { ...handleBlinkNonImageResult(fields), image: frontImage, ...(backImage && { backImage }) };
}

export function handleBlinkNonImageResult(fields: DocumentFields): Omit<IdScanResult, 'image'> {
  const [firstWord = ''] = fields.firstName.split(' ');
  return {
    firstName: fields.barcode?.firstName || firstWord,
    lastName: fields.barcode?.lastName || fields.lastName,
    sex: fields.sex,
    dob: toDate(fields.dateOfBirth),
    expirationDate: toDate(fields.dateOfExpiry),
    ...readAddress(fields.address),
    ...(fields.isNameUnsure && { isNameUnsure: true }),
  };
}

/** The first that occurs anywhere ends the street, so their order counts. */
const STREET_SUFFIXES = 'ROAD RD STREET ST DRIVE DR AVENUE AVE WAY BOULEVARD BLVD LANE LN'.split(' ');

/** For an address as it is printed, "123 MAIN ST N\nSPRINGFIELD, IL 62701". The member can correct a wrong guess. */
export function parseAddress(text: string): Address {
  const words = text.replace(',', '').replace('\n', ' ').split(' ');
  const [zipCode, state] = [words.pop(), words.pop()];
  if (zipCode === undefined || state === undefined) throw new Error('The address is too short');
  const suffix = STREET_SUFFIXES.find((candidate) => words.includes(candidate));
  let cityStart = suffix ? words.indexOf(suffix) + 1 : words.length;
  // A point of the compass.
  if (words[cityStart]?.length === 1) cityStart += 1;
  return {
    street: words.slice(0, cityStart).join(' ').trim(),
    city: words.slice(cityStart).join(' ').trim(),
    state: state.trim(),
    zipCode: zipCode.slice(0, 5).trim(),
  };
}

function readAddress(text: string): Address {
  const [street = '', city = '', state = '', zipCode] = text.split(',').map((piece) => piece.trim());
  if (zipCode !== undefined) return { street, city, state, zipCode: zipCode.slice(0, 5) };
  log.info('blink Id could not parse address, trying secondary method');
  try {
    return parseAddress(text);
  } catch {
    log.info('blink Id could not parse address with secondary method, putting all address string in the street field');
    return { street: text, city: '', state: '', zipCode: '' };
  }
}

function toDate({ year, month, day }: DocumentDate): Date {
  return new Date(year, month - 1, day);
}
