import { NavService } from '#/navigation/src/nav-service';
import { askGuestsFirst } from '../guests/ask-guests-first';
import { screens } from './screens';

/** Comes before the root navigator is first drawn. */
export function registerZelkScreens(): void {
  NavService.registerScreens(screens.map(askGuestsFirst));
}
