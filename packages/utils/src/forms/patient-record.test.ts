import { encrypt } from '../field-cipher/encrypt';
import { decrypt } from '../field-cipher/field-cipher';
import { convertFormToZelk4C } from './convert-form-to-zelk4c';
import { transformPatientFields } from './transform-patient-fields';

test('a form without contact details takes those of the login, and leaves out what is empty', () => {
  const changes = convertFormToZelk4C('user-1', { street: '', dob: new Date(1987, 2, 4), idValidatedByOcr: false });
  expect(changes).toEqual({
    patient_email: 'identity',
    patient_phone: 'identity',
    dob: '1987-03-04',
    id_validated_by_ocr: false,
  });
});

test('texts are trimmed, have plain apostrophes, and are readable with the id alone', () => {
  const { patient_firstname = '' } = convertFormToZelk4C('user-1', { firstName: ' Zo’ë ' });
  expect(patient_firstname).toMatch(/^v1\.[\w+/=]+$/);
  expect(decrypt(patient_firstname, 'user-1')).toBe("Zo'ë");
  expect(() => decrypt(patient_firstname, 'user-2')).toThrow();
});

test('a damaged field leaves the others readable', () => {
  const patient = transformPatientFields({
    user_id: 'user-1',
    dob: '1987-03-04',
    patient_firstname: encrypt('Zoë', 'user-1'),
    patient_lastname: encrypt('Brown', 'somebody else'),
    patient_phone: '',
    has_selfie: true,
  });
  expect(patient).toMatchObject({
    firstName: 'Zoë',
    lastName: undefined,
    dob: new Date(1987, 2, 4),
    phone: '',
    phoneIsValid: false,
    has_selfie: true,
  });
});
