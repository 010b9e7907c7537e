import type { Locator } from 'playwright-core';
import type { Person } from './person';

interface Fiber {
  return: Fiber | null;
  memoizedProps?: {
    navigation?: { navigate: (route: string, params: object) => void };
    route?: { params?: Record<string, string> };
  };
}

/**
 * For screens that no control or link leads to: asks the navigation of the screen that holds `testId` for the route.
 * The app has no door for this, so the way leads through what React keeps on the page's elements.
 */
export async function isLedTo(person: Person, testId: string, route: string, params: object = {}): Promise<void> {
  const holder = person.page.getByTestId(testId);
  // At a start the tabs are drawn behind the loader. What is asked of them there is lost when they take its place.
  await holder.waitFor({ state: 'attached' });
  await person.page.getByTestId('app_loader').waitFor({ state: 'detached' });
  await holder.evaluate(
    (element, request) => {
      let fiber: Fiber | null = Object.entries(element).find(([key]) => key.startsWith('__reactFiber'))?.[1];
      while (fiber && !fiber.memoizedProps?.navigation) fiber = fiber.return;
      const navigation = fiber?.memoizedProps?.navigation;
      if (!navigation) throw new Error('The element stands in no screen');
      // The bench counts from here.
      performance.mark('route asked for');
      navigation.navigate(request.route, request.params);
    },
    { route, params },
  );
}

/** With which parameters the screen was opened that the element stands in. */
export function readRouteParams(element: Locator): Promise<Record<string, string>> {
  return element.evaluate((drawn) => {
    let fiber: Fiber | null = Object.entries(drawn).find(([key]) => key.startsWith('__reactFiber'))?.[1];
    while (fiber && !fiber.memoizedProps?.route) fiber = fiber.return;
    return fiber?.memoizedProps?.route?.params ?? {};
  });
}
