import '#/testing/src/app';

import { toCalendarDay } from '#/utils/src/dates/to-calendar-day';
import { specimenBarcode } from '../../../../../local-backend/src/services/assets/specimen-licence';
import { handleBlinkNonImageResult } from './scan-record';
import { type DocumentFields, readLicence } from './scanned-document';

const fields: DocumentFields = {
  firstName: 'MARY ANN',
  lastName: 'LEE',
  address: '',
  dateOfBirth: { day: 1, month: 1, year: 1990 },
  dateOfExpiry: { day: 31, month: 12, year: 2030 },
};

test.each([
  ['123 MAIN ST N\nSPRINGFIELD, IL 62701-1234', ['123 MAIN ST N', 'SPRINGFIELD', 'IL', '62701']],
  ['1 A ST, B, C, 123456', ['1 A ST', 'B', 'C', '12345']],
  ['12 OAK AVE ST LOUIS, MO 90210', ['12 OAK AVE ST', 'LOUIS', 'MO', '90210']],
  ['5 elm st dayton, oh 45402', ['5 elm st dayton', '', 'oh', '45402']],
  ['NOWHERE', ['NOWHERE', '', '', '']],
])('the address %j', (address, expected) => {
  const { street, city, state, zipCode } = handleBlinkNonImageResult({ ...fields, address });
  expect([street, city, state, zipCode]).toEqual(expected);
});

test('a printed first name is cut to its first word, the barcode’s stays whole', () => {
  expect(handleBlinkNonImageResult(fields).firstName).toBe('MARY');
  expect(handleBlinkNonImageResult({ ...fields, barcode: { firstName: 'MARY ANN', lastName: '' } })).toMatchObject({
    firstName: 'MARY ANN',
    lastName: 'LEE',
  });
});

test('a licence is read from its barcode, also with a comma in its street; other barcodes give nothing', () => {
  const licence = readLicence(specimenBarcode().replace('MAIN ST', 'MAIN ST, APT 4'));
  expect(licence && handleBlinkNonImageResult(licence)).toEqual({
    firstName: 'ALEX',
    lastName: 'SAMPLE',
    sex: 'F',
    dob: new Date(1990, 3, 23),
    expirationDate: new Date(2040, 3, 23),
    street: '123 MAIN ST APT 4',
    city: 'COLUMBUS',
    state: 'OH',
    zipCode: '43215',
  });
  expect([readLicence('M1SAMPLE/ALEX EABC123 CMHJFK'), readLicence('')]).toEqual([undefined, undefined]);
});

test.each([
  ['ZOË', 'JOSÉ'],
  ['ÑUSTA', 'MUÑOZ-PEÑA'],
  ['MARY ANN', "O'FALLON"],
  ['DAISY', 'DACOSTA'],
  ['É', 'DE LA CRUZ JR.'],
])('the name of %s %s arrives whole, and disturbs no other field', (firstName, lastName) => {
  const barcode = specimenBarcode().replace('DACALEX', `DAC${firstName}`).replace('DCSSAMPLE', `DCS${lastName}`);
  const licence = readLicence(barcode);
  expect(licence && handleBlinkNonImageResult(licence)).toMatchObject({ firstName, lastName, city: 'COLUMBUS' });
});

test.each([
  [
    'that begins with the names, with its dates year first',
    'DCSTREMBLAY\nDCTMARIE,EVE\nDBB19900423\nDBA20400423',
    'MARIE EVE',
  ],
  ['with the whole name in one element', 'DAATREMBLAY,MARIE,EVE\nDBB19900423\nDBA20400423', 'MARIE'],
])('a card %s', (_, elements, firstName) => {
  const licence = readLicence(`@\n\x1e\rANSI 636012030001DL00310080DL${elements}\r`);
  const expected = { firstName, lastName: 'TREMBLAY', dateOfBirth: { day: 23, month: 4, year: 1990 } };
  expect(licence).toMatchObject(expected);
});

test('a card of the first version is read as well, its sex in a letter and with the home’s address alone', () => {
  const elements =
    'DAASAMPLE,ALEX,Q\r\nDALBOX 7\r\nDANDAYTON\r\nDAOOH\r\nDAP45402\r\nDBA20400423\r\nDBB19900423\r\nDBCM';
  expect(readLicence(`@\n\x1c\rAAMVA6360230101DL00290179DL${elements}\r`)).toMatchObject({
    firstName: 'ALEX',
    lastName: 'SAMPLE',
    address: 'BOX 7, DAYTON, OH, 45402',
    sex: 'M',
  });
});

test.each([
  ['is cut off on the card', 'DCSSAMPLE\nDDET', true],
  ['is whole', 'DCSSAMPLE\nDDEN', false],
  ['has a letter of another encoding', 'DCSJOS\uFFFD', true],
  ['has one that was taken apart', 'DCSJOS\u00C3\u0089', true],
])('a name that %s', (_, elements, isUnsure) => {
  const licence = readLicence(specimenBarcode().replace('DCSSAMPLE', elements));
  expect(licence && (handleBlinkNonImageResult(licence).isNameUnsure ?? false)).toBe(isUnsure);
});

test.each([
  ['DCSNONE', 'DACSUKARNO'],
  ['DCSSUKARNO', 'DACNONE'],
  ['DCSSUKARNO', 'DACunavl'],
])('who has one name, %s %s, has no other, and no first one', (last, first) => {
  const licence = readLicence(specimenBarcode().replace('DCSSAMPLE', last).replace('DACALEX', first));
  expect(licence && handleBlinkNonImageResult(licence)).toMatchObject({ firstName: '', lastName: 'SUKARNO' });
});

test('a card that never expires is valid for good', () => {
  const licence = readLicence(specimenBarcode().replace('04232040', 'NONE'));
  expect(licence && toCalendarDay(handleBlinkNonImageResult(licence).expirationDate)).toBe('9999-12-31');
});

test.each(['', '00000000', '02302040', '0423'])('a card that ends on "%s" is not read', (expiry) => {
  expect(readLicence(specimenBarcode().replace('04232040', expiry))).toBeUndefined();
});
