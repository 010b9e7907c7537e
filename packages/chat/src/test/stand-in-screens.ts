import { NavService } from '#/navigation/src/nav-service';
import { settle } from '#/testing/src/settle';

const registered: string[] = [];

afterEach(() => {
  for (const name of registered.splice(0)) NavService.registerScreen(name, null);
});

/** Gives the routes that have no screen yet an empty one, for one test. Call it before drawing. */
export function standIn(...routes: string[]): void {
  for (const name of routes.filter((route) => !NavService.getScreen(route)?.componentProvider)) {
    NavService.registerScreen(name, () => null);
    registered.push(name);
  }
}

export const topParams = () => Object(NavService.getCurrentRoute()?.params);

/** Calls a callback among the top screen's parameters, twice as a double tap would. */
export const reportsTwice = (callback: string, value?: unknown) => () => {
  const report = topParams()[callback];
  return settle(() => [report(value), report(value)]);
};
