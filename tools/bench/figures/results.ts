import { opensChat } from '../../../e2e/harness/chat';
import { isLedTo } from '../../../e2e/harness/open-route';
import { isOnPage, swipe } from '../../../e2e/harness/pager';
import type { Person } from '../../../e2e/harness/person';
import { createConditionPages } from '../../../local-backend/src/conditions/condition-pages';
import { asMember, JERK, NO_JERK } from '../as-member';
import type { Figure } from '../figure';
import { median } from '../median';
import type { Yard } from '../yard';

const ROUNDS = 9;
const AIM = '2';
const CHAT = 'chat-results';
/** Time for a screen or a page to come to rest, and for a member to look at it. */
const PAUSE = 800;

/** A way to a screen from the chat, and the test id of what shows that it is there. */
interface Push {
  open: (person: Person) => Promise<void>;
  shows: string;
}

const opensPager = (person: Person, conditionId = 'flu') =>
  isLedTo(person, 'chatList', 'ptt_ptv', { chatId: CHAT, conditionId });

const SHOWN_BEFORE: Push = { open: (person) => opensPager(person), shows: 'ptt.menu' };

let opened = 0;
/** The app keeps the pages that it has shown, so every round has a condition of its own. */
const NEW_PAGES: Push = {
  async open(person) {
    const body = createConditionPages('flu', person.backend.address);
    await person.backend.plan({ path: '/main/api/v2/chats/*/ptt/*', status: 200, body, times: 1 });
    opened += 1;
    await opensPager(person, `new-${opened}`);
  },
  shows: 'ptt.menu',
};

const REPORT: Push = {
  async open({ page }) {
    await page.evaluate(() =>
      document.addEventListener('click', () => performance.mark('route asked for'), { capture: true, once: true }),
    );
    await page.getByTestId('irr_message').click();
  },
  shows: 'resultItem-0',
};

/** The app has no empty screen, but the pager is one while it waits for its pages: a header over nothing. */
const EMPTY: Push = {
  async open(person) {
    await person.backend.plan({ path: '/main/api/v2/chats/*/ptt', method: 'GET', delay: 2 * PAUSE, times: 1 });
    await opensPager(person, 'never-shown');
  },
  shows: 'navigation_back',
};

export function resultsFigures(yard: Yard): Figure[] {
  const figure = asMember(yard);
  return [
    figure('opening the report', AIM, (person) => againstEmptyScreen(person, REPORT)),
    figure("opening a condition's pages again", AIM, (person) => againstEmptyScreen(person, SHOWN_BEFORE)),
    figure("opening a condition's pages, with their request", AIM, async (person) => {
      const opening = await againstEmptyScreen(person, NEW_PAGES);
      return `${opening}, of which the request took ${Math.round(await timeOfRequest(person))} ms`;
    }),
    figure("paging through a condition's pages and back", NO_JERK, paging),
  ];
}

async function seesResults(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensChat(person, { chatId: CHAT });
  await person.page.getByTestId('irr_message').waitFor();
  // Back closes screens once somebody has used the page.
  await person.page.keyboard.press('Tab');
  await person.page.waitForTimeout(PAUSE);
}

/** The two take turns, so that a busy machine slows both. The first round fetches their code. */
async function againstEmptyScreen(person: Person, push: Push): Promise<string> {
  await seesResults(person);
  const times: { full: number[]; empty: number[] } = { full: [], empty: [] };
  for (let round = 0; round <= ROUNDS; round += 1) {
    times.empty.push(await timeOf(person, EMPTY));
    times.full.push(await timeOf(person, push));
  }
  const [full, empty] = [median(times.full.slice(1)), median(times.empty.slice(1))];
  return `${(full / empty).toFixed(1)} times an empty screen (${Math.round(full)} ms against ${Math.round(empty)} ms)`;
}

/** Until the frame that shows the screen has been drawn. */
async function timeOf(person: Person, { open, shows }: Push): Promise<number> {
  const { page } = person;
  const shown = page.evaluate(async (testId) => {
    while (!document.querySelector(`[data-testid="${testId}"]`)) await new Promise(requestAnimationFrame);
    await new Promise((painted) => setTimeout(painted));
    return performance.now() - (performance.getEntriesByName('route asked for').at(-1)?.startTime ?? Number.NaN);
  }, shows);
  await open(person);
  const time = await shown;
  await page.waitForTimeout(PAUSE / 2);
  await page.goBack();
  await page.getByTestId(shows).waitFor({ state: 'detached' });
  await page.waitForTimeout(PAUSE / 2);
  return time;
}

async function timeOfRequest({ page }: Person): Promise<number> {
  const times = await page.evaluate(() =>
    performance.getEntriesByType('resource').flatMap(({ name, duration }) => (name.includes('/ptt/') ? duration : [])),
  );
  // Those of the empty screen were held back.
  return median(times.filter((time) => time < PAUSE));
}

/** On the way forth every page is drawn for the first time. */
async function paging(person: Person): Promise<string> {
  const { page } = person;
  await seesResults(person);
  await opensPager(person);
  await isOnPage(page, 1);
  await page.waitForTimeout(PAUSE);
  const frames = await page.evaluateHandle(() => {
    const times: number[] = [];
    const count = (now: number) => {
      times.push(now);
      requestAnimationFrame(count);
    };
    requestAnimationFrame(count);
    return times;
  });
  for (const [turn, number] of [2, 3, 4, 5, 4, 3, 2, 1].entries()) {
    await swipe(page, turn < 4 ? 'left' : 'right');
    await isOnPage(page, number);
    await page.waitForTimeout(PAUSE);
  }
  const starts = await frames.jsonValue();
  const times = starts.slice(1).map((start, index) => Math.round(start - (starts[index] ?? start)));
  const jerks = times.filter((time) => time > JERK).length;
  return `longest frame ${Math.max(...times)} ms, ${jerks} of ${times.length} over ${JERK} ms`;
}
