import { fakeConfiguration } from '#/platform/src/configuration/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { provideContent } from '#/services/src/testing/provide-content';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { PartnerType } from '#/wire/src/editions';
import { getLogo } from '../editions/get-logo';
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

test.each([
  ['zelk', 'zelkLogo', 'ZelkLogoNotifier'],
  ['pravel', 'zelk2Logo', 'Zelk2LogoNotifier'],
  ['orvane-cresh', 'orvaneCreshLogo', 'orvaneCreshLogoNotifier'],
  ['wendril', 'wdxLogo', 'wdxLogoNotifier'],
])('%s has its own logos', (edition, logo, notifier) => {
  Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
  fakeConfiguration.switchEdition(edition);
  expect([getLogo('zelkLogo'), getLogo('ZelkLogoNotifier')]).toEqual([logo, notifier]);
});
