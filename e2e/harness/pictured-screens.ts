import type { Page } from 'playwright-core';

/** Screens that no journey can picture, each with the reason. */
const excepted: Record<string, string> = {
  generic_modal: 'nothing opens it; the kit’s gallery shows it',
  multiselect_modal: 'nothing opens it',
  nonDisclaimerTransition: 'shows nothing, and ends the onboarding',
  payment: 'gives its place to the first screen of a payment',
  pharmacy_picker: 'opens the member’s pharmacy or the search above itself',
  syncher: 'stands for a moment, while the app is brought up to date after long in the background',
  treatment_plan_navigation: 'gives its place to the first screen of a treatment',
};

const known = new Set<string>();
const pictured = new Set<string>();

export const unpicturedScreens = () => [...known].filter((name) => !pictured.has(name) && !excepted[name]);

interface Fiber {
  child: Fiber | null;
  sibling: Fiber | null;
  memoizedProps?: { navigation?: { getState?: () => RootState } };
}

interface RootState {
  index: number;
  routeNames: string[];
  routes: Array<{ name: string }>;
}

/**
 * Asks the app's root stack what stands in front; a wizard counts as one screen. The only door to the stack is what React
 * keeps on the page's elements.
 */
export async function noteScreens(page: Page): Promise<void> {
  const { names = [], inFront } = await page.evaluate(() => {
    const root: object = document.getElementById('root') ?? {};
    const container = Object.entries(root).find(([key]) => key.startsWith('__reactContainer'))?.[1];
    // React draws on two trees in turn, and the container may name the former.
    const unread: Array<Fiber | null | undefined> = [container?.stateNode.current];
    let state: RootState | undefined;
    while (!state && unread.length) {
      const fiber = unread.pop();
      state = fiber?.memoizedProps?.navigation?.getState?.();
      if (fiber) unread.push(fiber.sibling, fiber.child);
    }
    return { names: state?.routeNames, inFront: state?.routes[state.index]?.name };
  });
  for (const name of names) known.add(name);
  if (inFront) pictured.add(inFront);
}
