import { NavService } from '#/navigation/src/nav-service';
import { screens } from './screens';

/** Comes before the root navigator is first drawn. */
export function registerScreens(): void {
  for (const { name, component, metadata } of screens) NavService.registerScreen(name, component, metadata);
}
