/*
 * Runs searchNames over the real lists and compares the names in order: a dose or a filler word
 * must neither hide an entry nor bring in another.
 */
import { drugs } from './drugs';
import { conditions } from './medical-terms';
import { searchNames } from './search';

// In "metformin 500 twice a day" only "metformin" is left to search for.
test.each([
  ['lisinopril 10 mg', drugs, ['Lisinopril']],
  ['ozempic 500 mg', drugs, []],
  ['metformin 500 twice a day', drugs, ['Metformin']],
  ['lisinopril, one tablet every day', drugs, ['Lisinopril']],
  ['high blood pressure since 2010', conditions, ['High blood pressure']],
  // An illness isn't found by what any illness does.
  ['tooth infection', conditions, []],
])('"%s" finds no more than what is meant', (typed, names, found) => {
  expect(searchNames<{ name: string }>(names, typed).map(({ name }) => name)).toEqual(found);
});
