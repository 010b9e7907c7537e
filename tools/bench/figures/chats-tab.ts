/*
 * Compares opening the chats tab for an owner of 500 chats with opening it for an owner of 10, as
 * a ratio of medians. Both lists are filled before the first round and stay until the last. Each
 * single time comes from a nested asMember figure, which brings its own phone and closes it
 * afterwards. Such a figure gives text, so the milliseconds travel as a string and are turned back
 * into a number.
 */
import { BackendControl } from '../../../e2e/harness/backend-control';
import type { Person } from '../../../e2e/harness/person';
import { asMember } from '../as-member';
import type { Figure } from '../figure';
import { median } from '../median';
import type { Yard } from '../yard';

const ROUNDS = 7;
/**
 * The keys are used both as owners of the chats and as logins. The rounds below name them again,
 * so a change here needs one there.
 */
const LENGTHS = { ben: 10, ana: 500 };

/** A tab is opened once in the app's life, so each round takes a new phone. The two lists take turns. */
export function chatsTab(yard: Yard): Figure {
  return {
    name: `opening a chats tab of ${LENGTHS.ana} chats`,
    aim: '1.2',
    async measure() {
      const backend = new BackendControl(yard.backend);
      await backend.reset();
      for (const [owner, length] of Object.entries(LENGTHS)) await fillList(backend, owner, length);

      // The name and the empty aim of this inner figure are never shown, as only its measure is
      // called.
      const timeFor = async (owner: string) => Number(await asMember(yard)(owner, '', opening(owner)).measure());
      const times: { short: number[]; long: number[] } = { short: [], long: [] };
      for (let round = 0; round < ROUNDS; round += 1) {
        times.short.push(await timeFor('ben'));
        times.long.push(await timeFor('ana'));
      }
      await backend.reset();
      // No round is left out, since fetching the tab's code is meant to be part of each time.
      const [short, long] = [median(times.short), median(times.long)];
      return `${(long / short).toFixed(2)} times one of ${LENGTHS.ben} (${Math.round(long)} ms and ${Math.round(short)} ms)`;
    },
  };
}

async function fillList(backend: BackendControl, owner: string, length: number): Promise<void> {
  const messages = [{ type: 'text', data: { text: 'How are you **today**?' } }];
  // Counts on from what the owner already has: with 3 chats there and 10 wanted, it adds 7, titled
  // Cough 3 to Cough 9. A list that is long enough gets none.
  for (let count = (await backend.get(`chats?owner=${owner}`)).length; count < length; count += 1) {
    await backend.post('chats', { owner, subject: 'cough', title: `Cough ${count}`, messages });
  }
}

/** From the press until the frame with the first rows has been drawn, the tab's code included. */
const opening = (owner: string) => async (person: Person) => {
  const { page } = person;
  await person.isLoggedInAs(owner);
  await person.opensApp();
  await page.getByTestId('button.tab.chats').waitFor();
  await page.waitForTimeout(1500);
  // Not awaited before the click, since the listener has to be in the page by then. A press that
  // it missed would leave this promise waiting.
  const shown = page.evaluate(async () => {
    await new Promise((resolve) => document.addEventListener('click', resolve, { capture: true, once: true }));
    const pressed = performance.now();
    while (!document.querySelector('[data-testid="chatListItem.0"]')) await new Promise(requestAnimationFrame);
    await new Promise((painted) => setTimeout(painted));
    return performance.now() - pressed;
  });
  await page.getByTestId('button.tab.chats').click();
  return String(await shown);
};
