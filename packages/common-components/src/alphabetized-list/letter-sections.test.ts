import { groupByFirstLetter, layOut } from './letter-sections';

const sections = groupByFirstLetter(
  [{ name: 'fever' }, { name: ['Úlcera', 'hint'] }, { name: '3-day rash' }, { name: 'Flu' }, {}],
  'en-US',
);

test('case and accents split no letter, and what begins with none stands first', () => {
  expect(sections.map(({ title, data }) => [title, data.length])).toEqual([
    ['#', 2],
    ['F', 2],
    ['U', 1],
  ]);
});

test('every section is laid out as its header, its rows and a footer without height', () => {
  expect(layOut(sections).map(({ offset }) => offset)).toEqual([0, 50, 90, 130, 130, 180, 220, 260, 260, 310, 350]);
});
