import { getIntentIdsFromArray } from '../intents/intents';
import { getAgeGroup } from './get-age-group';
import { getRoundedYearOfBirth } from './get-rounded-year-of-birth';
import { contentCodeForProfileFeatureValue } from './profile-codes';

test.each([
  ['1987-03-04', 1985],
  ['1988-03-04', 1990],
  ['unknown', undefined],
  [undefined, undefined],
])('a birth date of %p is told as %p', (birthDate, year) => {
  expect(getRoundedYearOfBirth(birthDate)).toBe(year);
});

test('nobody counts as of the age of a child', () => {
  expect([getAgeGroup(0), getAgeGroup(40)]).toEqual([
    [18, 24],
    [37, 43],
  ]);
});

test('genders have content codes, answers are their own', () => {
  expect(['female', 'male', '3012'].map(contentCodeForProfileFeatureValue)).toEqual(['3001', '3002', '3012']);
});

test('no intents give no ids', () => {
  expect([getIntentIdsFromArray([{ id: 322 }]), getIntentIdsFromArray([{ id: 3 }, { id: '4' }])]).toEqual([
    '322',
    '3, 4',
  ]);
  expect(getIntentIdsFromArray([])).toBeUndefined();
});
