import type { Page } from 'playwright-core';

/** Screens that no journey can picture, each with the reason. */
const excepted: Record<string, string> = {
  generic_modal: 'nothing opens it; the kit’s gallery shows it',
  nonDisclaimerTransition: 'shows nothing, and ends the onboarding',
  payment: 'gives its place to the first screen of a payment',
  pharmacy_picker: 'opens the member’s pharmacy or the search above itself',
  syncher: 'stands for a moment, while the app is brought up to date after long in the background',
  treatment_plan_navigation: 'gives its place to the first screen of a treatment',
};

const known = new Set<string>();
const pictured = new Set<string>();

/** Of all that journeys have come by so far. A wizard's screens are known once one of them has been opened. */
export const unpicturedScreens = () => [...known].filter((name) => !pictured.has(name) && !excepted[name]);

interface Fiber {
  child: Fiber | null;
  sibling: Fiber | null;
  memoizedProps?: { navigation?: { getState?: () => State } };
}

interface State {
  index: number;
  routeNames: string[];
  routes: Array<{ name: string; state?: State }>;
}

/** Asks the page's navigation what stands in front. The only door to it is what React keeps on the page's elements. */
export async function noteScreens(page: Page): Promise<void> {
  const stacks = await page.evaluate(() => {
    const root: object = document.getElementById('root') ?? {};
    const unread: Array<Fiber | null> = [
      Object.entries(root).find(([key]) => key.startsWith('__reactContainer'))?.[1] ?? null,
    ];
    let state: State | undefined;
    while (!state && unread.length) {
      const fiber = unread.pop();
      state = fiber?.memoizedProps?.navigation?.getState?.();
      if (fiber) unread.push(fiber.sibling, fiber.child);
    }
    const found: Array<{ names: string[]; inFront: string | undefined }> = [];
    while (state) {
      const route: State['routes'][number] | undefined = state.routes[state.index];
      found.push({ names: state.routeNames, inFront: route?.name });
      state = route?.state;
    }
    return found;
  });
  for (const { names, inFront } of stacks) {
    for (const name of names) known.add(name);
    if (inFront) pictured.add(inFront);
  }
}
