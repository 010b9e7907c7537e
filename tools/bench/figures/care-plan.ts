/*
 * Compares the time to open a care plan of 300 tasks with that of a short one, as a ratio of
 * medians. The long plan is made on the backend first, then each round opens both, so that a slow
 * spell of the machine falls on both. The times are taken inside the page, from the latest 'route
 * asked for' entry until the tasks are painted.
 */
import { isLedTo } from '../../../e2e/harness/open-route';
import type { Person } from '../../../e2e/harness/person';
import { asMember } from '../as-member';
import type { Figure } from '../figure';
import { median } from '../median';
import type { Yard } from '../yard';

const ROUNDS = 7;
const SHORT = 'chat-visit-next-week';

export function carePlan(yard: Yard): Figure {
  return asMember(yard)('opening a care plan of 300 tasks', '1.5', async (person) => {
    const fields = { memberId: 'ana-member', caseId: 'case-long', subject: 'migraine', visitType: 'virtual_doctor' };
    const { id } = Object(await person.backend.post('chats', { owner: 'ana', status: 'in_progress', ...fields }));
    for (const event of ['write', 'crowd']) await person.backend.post(`care-plans/${id}/${event}`);
    await person.isLoggedInAs('ana');
    const times: { short: number[]; long: number[] } = { short: [], long: [] };
    // The first round fetches the chat's code.
    for (let round = 0; round <= ROUNDS; round += 1) {
      times.short.push(await timeToPlan(person, SHORT));
      times.long.push(await timeToPlan(person, id));
    }
    await person.backend.reset();
    // Eight rounds are run and round 0 is dropped, which leaves seven times for each median.
    // Medians of 300 ms and 200 ms would read as 1.50.
    const [short, long] = [median(times.short.slice(1)), median(times.long.slice(1))];
    return `${(long / short).toFixed(2)} times one of ten items (${Math.round(long)} ms and ${Math.round(short)} ms)`;
  });
}

/** The app is opened anew, since it keeps the plans that it has shown. Counts until the first tasks are drawn. */
async function timeToPlan(person: Person, chatId: string): Promise<number> {
  const { page } = person;
  await person.opensApp();
  await page.getByTestId('button.tab.home').waitFor();
  await page.waitForTimeout(1500);
  await isLedTo(person, 'button.tab.home', 'app_chat', { chatId, defaultTab: 0 });
  return page.evaluate(async () => {
    while (!document.querySelector('[data-testid="bottom_button"]')) await new Promise(requestAnimationFrame);
    // The loop ends inside an animation frame callback, before that frame is painted. A timer
    // fires in a later task, so the painting is counted too.
    await new Promise((painted) => setTimeout(painted));
    // The last entry belongs to this opening. Without an entry the result is NaN, not a time that
    // looks real.
    return performance.now() - (performance.getEntriesByName('route asked for').at(-1)?.startTime ?? Number.NaN);
  });
}
