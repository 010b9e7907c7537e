/*
 * Gives the chat's figures: opening time, smoothness of scrolling, how soon an answer shows, which
 * rows typing redraws, and growth of the heap. Each function gets its own logged-out person from
 * asMember, puts its conversations on the backend and only then opens the app. Times are taken
 * inside the page, so that the way between the bench and the browser does not count, and whatever
 * watches for a change is started before the action that brings it about.
 */
import type { SaidMessage } from '#/wire/src/messages/said-message';
import { hasChat, longConversation, opensChat } from '../../../e2e/harness/chat';
import type { Person } from '../../../e2e/harness/person';
import { asMember, JERK, NO_JERK } from '../as-member';
import { countRedraws, redrawnRows } from '../chat/redrawn-rows';
import { scrollBack } from '../chat/scroll-back';
import type { Figure } from '../figure';
import { SPEED } from '../long-list/scroll-to-end';
import { median } from '../median';
import type { Yard } from '../yard';

const ROUNDS = 9;
const CHATS = 50;
const FEW_CHATS = 5;
/**
 * Holds back one posted message for three seconds, so that what the chat shows in the meantime
 * comes from the app and not from the reply.
 */
const SLOW_ANSWERS = { path: '/main/api/v2/chats/*/messages', method: 'POST', delay: 3000, times: 1 };

export function chatFigures(yard: Yard): Figure[] {
  const figure = asMember(yard);
  return [
    figure('opening a chat of 2,000 messages', '1.2', opening),
    figure(`scrolling back through 300 messages at ${SPEED} points a second`, `${NO_JERK}, none blank`, scrolling),
    figure("an answer's bubble, with the backend three seconds late", 'frame 2', answering),
    figure('typing, then the busy indicator', 'no older row redrawn', typing),
    figure(`the heap after ${CHATS} chats were opened and closed`, '1.2', heapGrowth),
  ];
}

async function opensApp(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
}

async function opensChatWith(person: Person, messages: SaidMessage[]): Promise<void> {
  const chatId = await hasChat(person, 'ana', messages);
  await opensApp(person);
  await opensChat(person, { chatId });
  // A member looks at a chat before touching it.
  await person.page.waitForTimeout(1000);
}

/**
 * Waits until the list has left the page, since the next search for a message would otherwise read
 * the chat that is closing.
 */
async function closesChat({ page }: Person): Promise<void> {
  await page.getByTestId('chat_header_back_button').click();
  await page.getByTestId('chatList').waitFor({ state: 'detached' });
}

/** The two chats take turns, so that a busy machine slows both. The first round fetches the chat's code. */
async function opening(person: Person): Promise<string> {
  const chats = [];
  for (const length of [20, 2000]) {
    chats.push({ length, chatId: await hasChat(person, 'ana', longConversation(length)), times: [] as number[] });
  }
  await opensApp(person);
  for (let round = 0; round <= ROUNDS; round += 1) {
    for (const { length, chatId, times } of chats) {
      await person.page.getByTestId('button.tab.home').waitFor();
      // Not awaited yet, so that the page is already looking when the chat is opened below. The
      // full stop in the wanted text keeps 'Message 20.' from matching a longer number such as
      // 'Message 200.'.
      const shown = person.page.evaluate(async (newest) => {
        while (!document.querySelector('[data-testid="chatList"]')?.textContent?.includes(newest)) {
          await new Promise(requestAnimationFrame);
        }
        return performance.now() - (performance.getEntriesByName('route asked for').at(-1)?.startTime ?? Number.NaN);
      }, `Message ${length}.`);
      await opensChat(person, { chatId });
      times.push(await shown);
      await person.page.waitForTimeout(300);
      await closesChat(person);
      await person.page.waitForTimeout(300);
    }
  }
  // The chat of 20 was pushed first, so its median comes first. Round 0 is dropped, which leaves
  // nine times for each. Medians of 100 ms and 120 ms would read as 1.20.
  const [short = Number.NaN, long = Number.NaN] = chats.map(({ times }) => median(times.slice(1)));
  return `${(long / short).toFixed(2)} times one of 20 (${Math.round(long)} ms and ${Math.round(short)} ms)`;
}

async function scrolling(person: Person): Promise<string> {
  await opensChatWith(person, longConversation(300));
  // The full stop matters here as well: 'Message 1' alone is also found in 'Message 19.', which
  // could end the scroll too early.
  const frames = await scrollBack(person.page, 'Message 1.');
  // Rounding comes before the comparison with JERK, so a frame of 50.4 ms counts as 50 and is no
  // jerk, while one of 50.5 ms counts as 51 and is.
  const times = frames.map(({ milliseconds }) => Math.round(milliseconds));
  const jerks = times.filter((time) => time > JERK).length;
  const blank = frames.filter(({ isBlank }) => isBlank).length;
  const behind = frames.filter(({ isBehind }) => isBehind).length;
  return `longest frame ${Math.max(...times)} ms, ${jerks} of ${frames.length} over ${JERK} ms, ${blank} blank, ${behind} waiting for rows`;
}

async function answering(person: Person): Promise<string> {
  const options = [{ value: 'better', display: 'Better' }];
  await opensChatWith(person, [...longConversation(30), { type: 'question', subtype: 'button', data: { options } }]);
  await person.backend.plan(SLOW_ANSWERS);
  const shown = person.page.evaluate(async () => {
    // Listening in the capture phase starts the clock before the handlers further down the tree
    // get the click, even if one of them stops it from bubbling.
    await new Promise((resolve) => document.addEventListener('click', resolve, { capture: true, once: true }));
    const tapped = performance.now();
    // The first frame after the tap is number 1, so an aim of frame 2 leaves one frame without the
    // bubble. After 599 frames the search ends in an error instead of going on without end.
    for (let frames = 1; frames < 600; frames += 1) {
      await new Promise(requestAnimationFrame);
      if (!document.querySelector('[data-testid="chatList"]')?.textContent?.includes('Better')) continue;
      return `in frame ${frames} after the tap (${Math.round(performance.now() - tapped)} ms)`;
    }
    throw new Error('The answer never showed');
  });
  await person.presses(/Better/);
  return shown;
}

async function typing(person: Person): Promise<string> {
  // Has to come before the app is opened in the next step, or React would start without the hook.
  await countRedraws(person.page);
  await opensChatWith(person, [...longConversation(30), { type: 'input', subtype: 'text', data: {} }]);
  await person.backend.plan(SLOW_ANSWERS);
  // A copy of the counts once the chat has come to rest. What the first drawing cost is in both
  // copies and so drops out of the comparison.
  const before = await redrawnRows(person.page);
  const footer = person.page.getByTestId('chat.footer');
  await footer.getByRole('textbox').pressSequentially('It began on Monday', { delay: 20 });
  await footer.getByRole('button').last().click();
  await person.page.getByTestId('chat.busy_indicator').waitFor();
  await person.page.waitForTimeout(1500);
  const after = await redrawnRows(person.page);
  // The row that was the newest is told that it no longer is.
  const older = before.filter(({ wasNewest }) => !wasNewest);
  if (older.length === 0) throw new Error('No row was seen');
  // Counts rows and not redraws: one whose count went from 2 to 5 adds one, not three.
  const changed = (count: 'redraws' | 'mounts') =>
    older.filter((row) => after.find(({ id }) => id === row.id)?.[count] !== row[count]).length;
  // A browser's list lets go of its farthest row for a moment whenever a new one comes.
  return `${changed('redraws')} of ${older.length} older rows redrawn, ${changed('mounts')} mounted anew`;
}

/** Every chat is another one, so that what is kept of each counts. */
async function heapGrowth(person: Person): Promise<string> {
  const chatIds: string[] = [];
  for (let count = 0; count < CHATS; count += 1) chatIds.push(await hasChat(person, 'ana', longConversation(30)));
  await opensApp(person);
  // The heap is read over the Chrome DevTools Protocol, for which Playwright needs a Chromium
  // browser.
  const debug = await person.phone.newCDPSession(person.page);
  const openAndClose = async (ids: string[]) => {
    for (const chatId of ids) {
      await opensChat(person, { chatId });
      await person.sees('Message 30.');
      await closesChat(person);
    }
    // Timers of the last chat may still hold it.
    await person.page.waitForTimeout(5000);
    // Without a collection the reading would include garbage, and would depend on when the browser
    // last cleaned up.
    await debug.send('HeapProfiler.collectGarbage');
    // The size comes in bytes, so 52,400,000 is given as 52.4 MB.
    return (await debug.send('Runtime.getHeapUsage')).usedSize / 1e6;
  };
  const few = await openAndClose(chatIds.slice(0, FEW_CHATS));
  // The app is not opened anew between the batches. This one adds the other 45 chats, so its
  // reading stands for all 50, and the code fetched by the first five is in both readings. An app
  // that keeps nothing of a closed chat comes out near 1.
  const many = await openAndClose(chatIds.slice(FEW_CHATS));
  await person.backend.reset();
  return `${(many / few).toFixed(2)} times that after ${FEW_CHATS} (${many.toFixed(1)} MB and ${few.toFixed(1)} MB)`;
}
