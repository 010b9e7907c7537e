import type { BrowserContext } from 'playwright-core';
import { SHORTEST_SHOWING } from '#/app/src/loader/shortest-showing';
import { newPhone } from '../../../e2e/harness/new-phone';
import { placeLogin } from '../../../e2e/harness/place-login';
import type { Figure } from '../figure';
import { median } from '../median';
import { atSpeed, type Line, type Speed } from '../slow-down';
import { timeToScreen } from '../time-to-screen';
import type { Yard } from '../yard';

const ROUNDS = 7;

/** `held` is the time for which the app holds the screen back on purpose, in milliseconds. */
interface Target {
  selector: string;
  held: number;
}

const LOADER: Target = { selector: '[data-testid="app_loader"]', held: 0 };
/** The buttons fade in once the backend has said whether it still serves this version. */
const WELCOME: Target = { selector: '[data-testid="welcome.login"]', held: SHORTEST_SHOWING };
/** Filled means that the care options have come from the backend. */
export const HOME: Target = { selector: '[data-testid="home_buttons"]', held: SHORTEST_SHOWING };

export const firstScreen = (yard: Yard) => firstStart(yard, 'opening to the first screen', '2', LOADER);

export const welcomeScreen = (yard: Yard, speed: Speed, line?: Line) =>
  firstStart(yard, "opening to the welcome screen, less the loader's second", '3', WELCOME, speed, line);

/** From opening the app again until a member is home. */
export const restart = (yard: Yard, speed: Speed): Figure => ({
  name: `restart to the filled home tab, less the loader's second${atSpeed(speed)}`,
  aim: '3',
  async measure() {
    const phone = await newPhone(yard.browser);
    await startsLoggedIn(yard, phone);
    const result = await againstEmptyPage(yard, HOME, (address, wanted) => timeToScreen(phone, address, wanted, speed));
    await phone.close();
    return result;
  },
});

/** From the next start on the app opens for a member. The start that ends the login is not the one to measure. */
export async function startsLoggedIn(yard: Yard, phone: BrowserContext): Promise<void> {
  const page = await phone.newPage();
  await placeLogin(page, yard.app, 'ana');
  await page.close();
  await timeToScreen(phone, yard.app, HOME.selector);
}

/** From opening the app for the first time until a screen is drawn. */
function firstStart(yard: Yard, name: string, aim: string, target: Target, speed: Speed = 1, line?: Line): Figure {
  return {
    name: `${name}${atSpeed(speed, line)}`,
    aim,
    measure: () =>
      againstEmptyPage(yard, target, async (address, wanted) => {
        const phone = await newPhone(yard.browser);
        const time = await timeToScreen(phone, address, wanted, speed, line);
        await phone.close();
        return time;
      }),
  };
}

/** The empty page takes turns with the app, so that a busy machine slows both. */
async function againstEmptyPage(
  yard: Yard,
  { selector, held }: Target,
  time: (address: string, selector: string) => Promise<number>,
): Promise<string> {
  const times: { app: number[]; empty: number[] } = { app: [], empty: [] };
  for (let round = 0; round < ROUNDS; round += 1) {
    times.empty.push(await time(yard.emptyPage, '[data-testid="first-screen"]'));
    times.app.push(await time(yard.app, selector));
  }
  const [app, empty] = [median(times.app) - held, median(times.empty)];
  return `${(app / empty).toFixed(1)} times an empty page (${Math.round(app)} ms against ${Math.round(empty)} ms)`;
}
