/*
 * Each row lays a few changes over one valid form, checks it against a fixed clock and expects the
 * exact names of the failing fields, in the order of the checks.
 */
import { type ChildForm, findInvalidFields, formatSsn } from './child-form';

/**
 * Months count from zero, so this is 1 June 2030. A child born on 1 June 2012 turns 18 that day
 * and fails; one born a day later is still 17 and passes.
 */
const NOW = new Date(2030, 5, 1);

const VALID: ChildForm = {
  firstName: 'Zoë',
  lastName: 'Rivera',
  relationship: 'parent',
  gender: 'female',
  dob: new Date(2020, 0, 1),
  phone: { number: '', isValid: false },
  line1: '12 Harbor St',
  line2: '',
  city: 'Boston',
  state: 'MA',
  zipCode: '02110',
};

test.each<[Partial<ChildForm>, string[]]>([
  [{ zipCode: '02110 1234', ssn: formatSsn('123456789') }, []],
  [{ zipCode: '0211', state: '' }, ['state', 'zipCode']],
  [{ firstName: 'Z0e', lastName: ' ' }, ['firstName', 'lastName']],
  [{ lastName: 'O’Brien' }, []],
  [{ ssn: formatSsn('1234567890') }, ['ssn']],
  [{ dob: new Date(2012, 5, 1) }, ['dob']],
  [{ dob: new Date(2012, 5, 2) }, []],
  [{ dob: new Date(2030, 5, 2) }, ['dob']],
  [{ relationship: undefined, phone: { number: '+1617', isValid: false } }, ['relationship', 'phone']],
])('%j is wrong in %j', (changes, fields) => expect(findInvalidFields({ ...VALID, ...changes }, NOW)).toEqual(fields));
