/*
 * Times the cart and the checkout behind it against an empty screen, all in one run of the app.
 * Each round opens the payment route while the payment status is held back, which shows the empty
 * screen and then the cart, goes on to the checkout, and steps back twice to be home again. Cart
 * and checkout count from the end of their last reply, so the backend's own time is left out. Each
 * watcher starts before the action that brings up its screen.
 */
import { isLedTo } from '../../../e2e/harness/open-route';
import type { Person } from '../../../e2e/harness/person';
import { asMember } from '../as-member';
import type { Figure } from '../figure';
import { median } from '../median';
import type { Yard } from '../yard';

const ROUNDS = 9;
/** Time for a screen to come to rest. */
const PAUSE = 600;
const EMPTY = 'activity';
const STATUS = '/payments/api/v3/users/authenticated/payment-status';

const VISIT = {
  paymentTrack: 'cart',
  metadata: {
    flowName: 'acute',
    checkTypes: ['visit'],
    cart: { items: [{ id: 'price-one-time', amount: 3500, resolvedContent: { title: 'One visit' } }] },
  },
};

/** The route below the cart is an empty screen while the payment status is awaited, so every round has both. */
export function checkout(yard: Yard): Figure {
  return asMember(yard)('cart and checkout, once their replies are in', '2', async (person) => {
    await person.isLoggedInAs('ana');
    await person.opensApp();
    const times = { empty: [] as number[], cart: [] as number[], pay: [] as number[] };
    const button = (name: string) => person.page.getByRole('button', { name, exact: true });
    // The first round fetches the screens' code.
    for (let round = 0; round <= ROUNDS; round += 1) {
      await person.page.getByTestId('button.tab.home').waitFor();
      // The status takes 1200 ms, in which the empty screen can be drawn and timed before the cart
      // takes its place. The plan holds for one request, so each round makes it again.
      await person.backend.plan({ path: STATUS, delay: 2 * PAUSE, times: 1 });
      // Both watchers run in the page side by side. The first has no address and counts from the
      // request for the route, the second from the reply with the payment status.
      const [empty, cart] = [timeTo(person, EMPTY), timeTo(person, 'Continue', 'payment-status')];
      await isLedTo(person, 'button.tab.home', 'payment', VISIT);
      times.empty.push(await empty);
      times.cart.push(await cart);
      await person.page.waitForTimeout(PAUSE);
      const pay = timeTo(person, 'Confirm', '/sources');
      await person.presses('Continue');
      times.pay.push(await pay);
      await person.page.waitForTimeout(PAUSE);
      await person.presses(/^Back$/);
      // The checkout has to be gone and the cart back before the next press, so that the second
      // Back is pressed on the cart.
      await button('Confirm').waitFor({ state: 'detached' });
      await button('Continue').waitFor();
      await person.presses(/^Back$/);
      // A 'Continue' left over from this round would end the next round's watch for the cart at
      // once.
      await button('Continue').waitFor({ state: 'detached' });
      await person.page.waitForTimeout(PAUSE);
    }
    const [empty, cart, pay] = [times.empty, times.cart, times.pay].map((all) => median(all.slice(1)));
    // With an empty screen of 50 ms, a cart of 90 ms reads as '1.8 (90 ms)'.
    const against = (time = Number.NaN) => `${(time / (empty ?? Number.NaN)).toFixed(1)} (${Math.round(time)} ms)`;
    return `${against(cart)} and ${against(pay)} times an empty screen (${Math.round(empty ?? Number.NaN)} ms)`;
  });
}

/** Until the frame that shows this test id or button, from the request for the route or from this address's last reply. */
function timeTo({ page }: Person, what: string, reply?: string): Promise<number> {
  return page.evaluate(
    async ([wanted = '', address]) => {
      // The page's resource entries pile up over the rounds. This moment divides them: a reply
      // whose request began earlier belongs to a former round and is filtered out below.
      const asked = performance.now();
      const isShown = () =>
        document.querySelector(`[data-testid="${wanted}"]`) ||
        [...document.querySelectorAll('[role="button"]')].some(({ textContent }) => textContent === wanted);
      while (!isShown()) await new Promise(requestAnimationFrame);
      await new Promise((painted) => setTimeout(painted));
      const drawn = performance.now();
      const replies = performance
        .getEntriesByType('resource')
        .filter((entry): entry is PerformanceResourceTiming => entry instanceof PerformanceResourceTiming)
        .filter(({ name, startTime }) => address && name.includes(address) && startTime >= asked);
      // Of several replies the one that ended last counts. With none, Math.max gives -Infinity and
      // the time becomes Infinity, so a missing reply cannot pass for a quick one.
      const start = address
        ? Math.max(...replies.map(({ responseEnd }) => responseEnd))
        : (performance.getEntriesByName('route asked for').at(-1)?.startTime ?? Number.NaN);
      return drawn - start;
    },
    [what, reply],
  );
}
