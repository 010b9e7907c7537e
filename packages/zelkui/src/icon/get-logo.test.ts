/*
 * Checks that two of the main edition's logo names lead to each edition's own icons, by switching
 * the edition before asking.
 */
import { fakeConfiguration } from '#/platform/src/configuration/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { getLogo } from './get-logo';

// The main edition's names lead to themselves. Editions are switched by a hyphenated name, while
// the table of logos has orvane_cresh with an underscore.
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
