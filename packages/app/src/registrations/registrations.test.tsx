/*
 * Searches the sources for services that are fetched by name and asks the container for each, so a
 * forgotten registration shows up here and not on a screen.
 */
import './registrations';
import '../store/store';
import '../web-flows/web-flows';

import { readdirSync, readFileSync } from 'node:fs';
import { Container } from '#/services/src/container';
import { Ids, type ServiceId } from '#/services/src/ids';

test('every service that is fetched has been registered', () => {
  // Sees only ids written out inside the call, as in getInstance(Ids.Content); one passed in a
  // variable escapes it. The path counts from the folder the tests are started in.
  const fetched = readdirSync('packages', { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !file.includes('.test.'))
    .flatMap((file) => [...readFileSync(`packages/${file}`, 'utf8').matchAll(/getInstance\(\s*Ids\.(\w+)/g)])
    .map(([, name]) => name);
  const ids = Object.entries<ServiceId>(Ids).filter(([name]) => fetched.includes(name));
  // Guards the search itself: if it found nothing, the check below would pass with an empty list.
  expect(ids.length).toBeGreaterThan(20);
  expect(ids.filter(([, id]) => !Container.getInstance(id))).toEqual([]);
});
