import type { Journey } from '../harness/journey';
import { isLedTo } from '../harness/open-route';
import type { Person } from '../harness/person';

/** The screens that lead to a chat, each left again by its own way out. */
async function looksAround(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await person.sees('What’s bothering you?');
  await person.picture('home');

  await person.presses('Search a symptom or condition');
  await person.sees('Type a symptom or a condition');
  await person.picture('empty-search');
  await person.types('Type to search', 'pain');
  await person.sees('Stomach pain');
  await person.picture('results');
  await person.presses('All from A to Z');
  await person.sees('Anxiety');
  await person.picture('a-to-z');
  const legend = person.page.getByTestId('legend');
  const letter = await legend.getByText('F').boundingBox();
  await person.page.mouse.click((letter?.x ?? 0) + 2, (letter?.y ?? 0) + 5);
  await person.page.waitForFunction(() => [...document.querySelectorAll('div')].some(({ scrollTop }) => scrollTop > 0));
  await person.picture('jumped-to-f');
  await person.presses('Close');
  await person.presses('Cancel');

  await person.presses('Start a visit');
  await person.sees('Sore throat');
  await person.picture('reasons');
  await person.presses('View all A-Z');
  await person.sees('Back to search');
  await person.picture('reasons-a-to-z');
  await person.presses('close');

  await person.presses('More ways to get care');
  await person.sees('In an emergency, call 911.');
  await person.picture('triage');
  await person.presses('Close');
  await isLedTo(person, 'home_search', 'chat_triage_screen', { useV2Design: true });
  await person.sees('In an emergency, call 911.');
  await person.picture('triage-second-design');
}

export const searchJourneys: Journey[] = [
  { name: 'search-screens', walk: looksAround },
  { name: 'search-screens-on-white', edition: 'wendril', walk: looksAround },
];
