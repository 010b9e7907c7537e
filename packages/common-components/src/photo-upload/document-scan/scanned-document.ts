import { parseDate } from '#/utils/src/dates/parse-date';

export interface DocumentDate {
  day: number;
  /** From 1. */
  month: number;
  year: number;
}

export interface DocumentFields {
  /** Empty for whoever has only one name, which is their last. */
  firstName: string;
  lastName: string;
  address: string;
  sex?: 'M' | 'F' | 'X';
  dateOfBirth: DocumentDate;
  dateOfExpiry: DocumentDate;
  /** The names as the barcode has them, which count before those read from the print. */
  barcode?: { firstName?: string; lastName?: string };
  /** The names may lack something, or hold more than they should: their holder has to look at them. */
  isNameUnsure?: boolean;
}

/** What the scanner found. The pictures are base64. */
export interface ScannedDocument extends DocumentFields {
  frontImage: string;
  /** Only where both sides were asked for. */
  backImage?: string;
}

/** The oldest cards have letters. Whatever else stands there names neither. */
const SEXES: Record<string, DocumentFields['sex']> = { 1: 'M', M: 'M', 2: 'F', F: 'F', '': undefined };

/** The parts of an address. The oldest cards may have that of the home apart from that for letters. */
const LETTERS = { street: ['DAG', 'DAH'], place: ['DAI', 'DAJ', 'DAK'] };
const HOME = { street: ['DAL', 'DAM'], place: ['DAN', 'DAO', 'DAP'] };

/** Reads the barcode of a North American licence. A boarding pass has the same kind, and gives nothing. */
export function readLicence(barcode: string): DocumentFields | undefined {
  const elements = readElements(barcode);
  const read = (...ids: string[]) => ids.map((id) => elements.get(id)).find(Boolean) ?? '';
  // The oldest cards have the whole name in one element, and later ones all first names in another.
  const [wholeLast = '', wholeFirst = ''] = read('DAA').split(',');
  const names = [read('DAC', 'DCT') || wholeFirst, read('DCS', 'DAB') || wholeLast].map(toName).filter(Boolean);
  const [lastName, firstName = ''] = names.reverse();
  const [dateOfBirth, dateOfExpiry] = [
    toDocumentDate(read('DBB')),
    toDocumentDate(read('DBA').replace(NEVER, '12319999')),
  ];
  if (!lastName || !dateOfBirth || !dateOfExpiry) return undefined;
  const { street, place } = read('DAG') ? LETTERS : HOME;
  const sex = read('DBC');
  const isCut = read('DDE') === 'T' || read('DDF') === 'T';
  const mayHoldMiddleName = !read('DAC') && read('DCT').split(/[ ,]+/).length > 1;
  return {
    firstName,
    lastName,
    address: [street.map((id) => read(id)).join(' '), ...place.map((id) => read(id))].map(toText).join(', '),
    sex: sex in SEXES ? SEXES[sex] : 'X',
    dateOfBirth,
    dateOfExpiry,
    barcode: { firstName, lastName },
    ...((isCut || mayHoldMiddleName || MISREAD.test(firstName + lastName)) && { isNameUnsure: true }),
  };
}

/** Some states' cards for seniors don't end. */
const NEVER = /^none$/i;

/** What stands where somebody has no such name, or where it wasn't known. */
const NAMELESS = /^(none|unavl)$/i;

/** What a reader makes of an accented letter that it takes for another encoding. */
const MISREAD = /[\uFFFD\p{Cc}]/u;

/** What stands before the first element: who issued the card, and where its parts begin. */
const HEADER = /^.*(?:ANSI ?|AAMVA)\d+(?:[A-Z]{2}\d+)+(?:DL|ID)?(?=D[A-Z]{2})/;

/** By their ids of three letters, each on a line of its own. */
function readElements(barcode: string): Map<string, string> {
  const lines = barcode.split(/[\n\r]+/).map((line) => line.replace(HEADER, ''));
  return new Map(lines.map((line) => [line.slice(0, 3), line.slice(3).trim()]));
}

/** The commas between several first names, or within a street, would end the name or the street. */
const toText = (element: string) => element.replaceAll(',', ' ').replaceAll(/\s+/g, ' ').trim();

const toName = (element: string) => toText(element).replace(NAMELESS, '');

/** From "MMDDYYYY", or "YYYYMMDD" as Canadian and the oldest cards have it. */
function toDocumentDate(digits: string): DocumentDate | undefined {
  const isYearFirst = Number(digits.slice(0, 2)) > 12;
  const day = isYearFirst
    ? digits.replace(/^(\d{4})(\d\d)(\d\d)$/, '$1-$2-$3')
    : digits.replace(/^(\d\d)(\d\d)(\d{4})$/, '$3-$1-$2');
  const date = parseDate(day);
  return date && { day: date.getDate(), month: date.getMonth() + 1, year: date.getFullYear() };
}
