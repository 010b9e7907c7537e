/*
 * Counts the frames from a search reply's arrival in the page until the list shows it. A route
 * handler answers the search with rows made from the typed text, so the backend has no part in the
 * result. In each round untilListShows first wraps XMLHttpRequest to catch the reply, then the
 * field is filled, and the median and the worst round are reported.
 */
import { isLedTo } from '../../../e2e/harness/open-route';
import { asMember } from '../as-member';
import type { Figure } from '../figure';
import { median } from '../median';
import type { Yard } from '../yard';

const ROUNDS = 9;
const RESULTS = 50;

/** Each reply is as long as the search allows, and shares no row with the one before. */
export function medicationSearch(yard: Yard): Figure {
  return asMember(yard)(`a medication search's list after its reply of ${RESULTS}`, 'frame 2', async (person) => {
    const { page } = person;
    await page.route('**/search_medication?*', (route) => {
      const typed = new URL(route.request().url()).searchParams.get('q');
      // For 'Drug3' the rows run from code Drug30, named 'Drug3 0', to code Drug349, named 'Drug3
      // 49'.
      const json = Array.from({ length: RESULTS }, (_, row) => ({ code: `${typed}${row}`, name: `${typed} ${row}` }));
      // Without this header the browser would keep a reply from another origin away from the app.
      return route.fulfill({ json, headers: { 'access-control-allow-origin': '*' } });
    });
    await person.isLoggedInAs('ana');
    await person.opensApp();
    await isLedTo(person, 'button.tab.home', 'medical_history_wizard', { screen: 'intro' });
    await person.presses('Continue');
    await page.getByTestId('main.yes').click();
    await page.getByTestId('search.input').waitFor();

    const frames: number[] = [];
    const times: number[] = [];
    for (let round = 0; round < ROUNDS; round += 1) {
      await page.waitForTimeout(600);
      // Started before the field is filled, so that the wrapper is in place when the app sends its
      // request.
      const shown = page.evaluate(untilListShows, `Drug${round}`);
      await page.getByTestId('search.input').fill(`Drug${round}`);
      frames.push((await shown).frames);
      times.push((await shown).milliseconds);
    }
    return `in frame ${median(frames)}, at worst ${Math.max(...frames)} (${Math.round(median(times))} ms)`;
  });
}

/** Runs in the page. Counts from the moment at which the reply is handed to the app. */
async function untilListShows(typed: string) {
  // Kept so that the wrapper can pass every request on, and put back after the reply. Otherwise
  // each round would wrap the wrapper of the one before.
  const { send } = XMLHttpRequest.prototype;
  const repliedAt = await new Promise<number>((resolve) => {
    XMLHttpRequest.prototype.send = function (body) {
      this.addEventListener('load', () => {
        if (this.responseURL.includes('/search_medication')) resolve(performance.now());
      });
      send.call(this, body);
    };
  });
  XMLHttpRequest.prototype.send = send;
  let frames = 0;
  // Rows of the former round may still stand in the list. Comparing with the typed text keeps
  // 'Drug2 0' from ending the round of 'Drug3'.
  do {
    await new Promise(requestAnimationFrame);
    frames += 1;
  } while (!document.querySelector('[data-testid="search.item.0"]')?.textContent?.startsWith(typed));
  // The time serves as a check on the count, at 60 frames a second: 2 counted frames in 70 ms
  // become 5, since 70 / 16.7 is 4.2 and is rounded up.
  const milliseconds = performance.now() - repliedAt;
  // A busy page skips frames without counting them.
  return { frames: Math.max(frames, Math.ceil(milliseconds / (1000 / 60))), milliseconds };
}
