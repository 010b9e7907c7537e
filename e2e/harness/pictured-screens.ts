import type { Page } from 'playwright-core';

/** Screens and steps of wizards that no journey can picture, each with the reason. */
const excepted: Record<string, string> = {
  chat_photo_review: 'nothing opens it: the step before shows its photo itself',
  child_name: 'opens its wizard, which calls it first_screen',
  generic_modal: 'nothing opens it; the kit’s gallery shows it',
  'group-editor': 'nothing opens it, but the screen of that name outside its wizard',
  members: 'nothing opens it',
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
  /** The navigation container's. */
  ref?: { getRootState?: () => StackState } | null;
}

interface StackState {
  index: number;
  routeNames: string[];
  routes: Array<{ name: string; state?: StackState }>;
}

/**
 * Asks the app's root stack what stands in front, and a wizard there which of its steps does. The only door to the stack
 * is what React keeps on the page's elements.
 */
export async function noteScreens(page: Page): Promise<void> {
  const { names, inFront } = await page.evaluate(() => {
    const root: object = document.getElementById('root') ?? {};
    const container = Object.entries(root).find(([key]) => key.startsWith('__reactContainer'))?.[1];
    // React draws on two trees in turn, and the container may name the former.
    const unread: Array<Fiber | null | undefined> = [container?.stateNode.current];
    let stack: StackState | undefined;
    while (!stack && unread.length) {
      const fiber = unread.pop();
      stack = fiber?.ref?.getRootState?.();
      if (fiber) unread.push(fiber.sibling, fiber.child);
    }
    const names: string[] = [];
    const inFront: string[] = [];
    while (stack?.routeNames) {
      const screen: StackState['routes'][number] | undefined = stack.routes[stack.index];
      names.push(...stack.routeNames);
      if (screen) inFront.push(screen.name);
      stack = screen?.state;
    }
    return { names, inFront };
  });
  for (const name of names) known.add(name);
  for (const name of inFront) pictured.add(name);
}
