import type { Person } from './person';

interface Fiber {
  return: Fiber | null;
  memoizedProps?: { navigation?: { navigate: (route: string, params: object) => void } };
}

/**
 * For screens that no control or link leads to: asks the navigation of the screen that holds `testId` for the route.
 * The app has no door for this, so the way leads through what React keeps on the page's elements.
 */
export async function isLedTo(
  person: Person,
  testId: string,
  route: string,
  params: object = {},
  answersThrough?: string,
): Promise<void> {
  await person.page.getByTestId(testId).evaluate(
    (element, request) => {
      let fiber: Fiber | null = Object.entries(element).find(([key]) => key.startsWith('__reactFiber'))?.[1];
      while (fiber && !fiber.memoizedProps?.navigation) fiber = fiber.return;
      const navigation = fiber?.memoizedProps?.navigation;
      if (!navigation) throw new Error('The element stands in no screen');
      // The bench counts from here.
      performance.mark('route asked for');
      const keep = (answer: unknown) => Object.assign(globalThis, { routeAnswer: answer });
      const callback = request.answersThrough ? { [request.answersThrough]: keep } : {};
      navigation.navigate(request.route, { ...request.params, ...callback });
    },
    { route, params, answersThrough },
  );
}

/** Waits for what the screen hands to the callback that `answersThrough` named. */
export async function answerOfRoute(person: Person): Promise<Record<string, unknown>> {
  return (await person.page.waitForFunction(() => Reflect.get(globalThis, 'routeAnswer'))).jsonValue();
}
