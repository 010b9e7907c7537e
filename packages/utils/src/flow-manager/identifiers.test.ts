import { patientService } from '#/salesforce-service/src/patient-service';
import { logIn } from '#/testing/src/app';
import type { PatientIdentifier } from '#/wire/src/users';
import { getIdentifiers, govtIdSystem, isIdentifierExpired, shouldSkipGovernmentIdScan } from './identifiers';

const document = (value: string, end?: string): PatientIdentifier => ({ system: govtIdSystem, value, period: { end } });

test.each([
  ['2026-03-10', false],
  ['2026-03-09', true],
  ['03/10/2030', true],
  [undefined, true],
])('on 10 March a document that ends on %s is expired: %s', (end, isExpired) => {
  expect(isIdentifierExpired(document('photo', end), new Date(2026, 2, 10, 23, 59))).toBe(isExpired);
});

test('only the document whose photo is on file spares another scan', async () => {
  await logIn('ben');
  const skips = () => shouldSkipGovernmentIdScan([document('', '2040-01-01'), document('old', '2040-01-01')]);
  expect(await skips()).toBe(false);
  await patientService.updateUserPatientProfile({ zelk5CphotoIdGoogleDataAcId: 'new' });
  expect(await skips()).toBe(false);
  await patientService.updateUserPatientProfile({ zelk5CphotoIdGoogleDataAcId: 'old' });
  expect(await skips()).toBe(true);
  await patientService.postIdentifiers([document('old', '2040-01-01'), { system: 'Insurance', value: '1' }]);
  expect(await getIdentifiers()).toEqual([document('old', '2040-01-01')]);
});
