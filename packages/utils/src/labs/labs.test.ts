import { provideContent } from '#/services/src/testing/provide-content';
import { PartnerType } from '#/wire/src/editions';
import { labContentBuilder } from './lab-content-builder';
import { labNameBuilder } from './lab-name-builder';

beforeEach(() => provideContent());

test.each([
  ['QUEST DIAGNOSTICS, EXACT SCIENCES', 'Quest'],
  ['LabCorp of Ohio', 'LabCorp'],
  ['The ORVANE Lab', 'Orvane Clinic Laboratories'],
  ['Wendril North', 'Wendril'],
  ['Lab of Exact Sciences', 'Exact Sciences Laboratories'],
  ['City Hospital', 'City Hospital'],
  ['', undefined],
])('%p is shown as %p', (performer, name) => {
  expect(labNameBuilder(performer)).toBe(name);
});

test('a mistyped pattern in the content fits nothing', () => {
  provideContent({ 'care.plan.performers.wendril.reg.ex': '(wendril', 'care.plan.performers.orvane.reg.ex': 'ORVANE' });
  expect(labNameBuilder('Wendril North')).toBe('Wendril North');
  expect(labNameBuilder('ORVANE LAB')).toBe('ORVANE LAB');
});

test('one edition explains the tests of one laboratory', () => {
  provideContent({ 'care.team.lab_performer.custom_content': 'They send a box.' });
  expect(labContentBuilder(PartnerType.WENDRIL, 'EXACT SCIENCES LABORATORIES LLC')).toBe('They send a box.');
  expect(labContentBuilder(PartnerType.WENDRIL, 'Quest')).toBeUndefined();
  expect(labContentBuilder(PartnerType.Zelk, 'Exact Sciences Laboratories')).toBeUndefined();
});
