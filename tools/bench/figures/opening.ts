import { newPhone } from '../../../e2e/harness/new-phone';
import { placeLogin } from '../../../e2e/harness/place-login';
import type { Figure } from '../figure';
import { median } from '../median';
import { timeToScreen } from '../time-to-screen';
import type { Yard } from '../yard';

const ROUNDS = 7;

/** From opening the app for the first time until a screen is drawn. */
export const firstStart = (yard: Yard, name: string, selector: string): Figure => ({
  name,
  measure: () =>
    againstEmptyPage(yard, selector, async (address, wanted) => {
      const phone = await newPhone(yard.browser);
      const time = await timeToScreen(phone, address, wanted);
      await phone.close();
      return time;
    }),
});

/** From opening the app again until a member is home. */
export const restart = (yard: Yard): Figure => ({
  name: 'restart to the home tab',
  async measure() {
    const phone = await newPhone(yard.browser);
    const page = await phone.newPage();
    await placeLogin(page, yard.app, 'ana');
    await page.close();
    // The start that ends the login is not the one to measure.
    await timeToScreen(phone, yard.app, HOME);
    const result = await againstEmptyPage(yard, HOME, (address, wanted) => timeToScreen(phone, address, wanted));
    await phone.close();
    return result;
  },
});

const HOME = '[data-testid="button.tab.home"]';

/** The empty page takes turns with the app, so that a busy machine slows both. */
async function againstEmptyPage(
  yard: Yard,
  selector: string,
  time: (address: string, selector: string) => Promise<number>,
): Promise<string> {
  const times: { app: number[]; empty: number[] } = { app: [], empty: [] };
  for (let round = 0; round < ROUNDS; round += 1) {
    times.empty.push(await time(yard.emptyPage, '[data-testid="first-screen"]'));
    times.app.push(await time(yard.app, selector));
  }
  const [app, empty] = [median(times.app), median(times.empty)];
  return `${(app / empty).toFixed(1)} times an empty page (${Math.round(app)} ms against ${Math.round(empty)} ms)`;
}
