import { NavService } from '#/navigation/src/nav-service';
import { screens } from './screens';

/** Comes before the root navigator is first drawn. */
export function registerScreens(): void {
  NavService.registerScreens(screens);
}
