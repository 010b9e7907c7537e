import { layoutDirection } from '#/platform/src/layout-direction';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import { saveSettings } from '../../actions/user/save-settings';
import { updateLocale } from '../../actions/user/user-actions';
import { dispatch, getState } from '../../store/store-holder';
import { id, locale as localeOf } from '../../store/user/user-selectors';

/** Leaves time to store the language, which the next start reads. */
const PAUSE_BEFORE_RELOAD = 2500;

/**
 * The app starts anew in the chosen language, as it does not write every text again by itself. When a service refuses
 * the language, the app keeps the old one, so that the same choice can be made again.
 */
export async function changeLanguage(locale: string): Promise<void> {
  await Container.getInstance(Ids.Content).clearStaticContentFromStorage();
  const state = getState();
  if (locale === localeOf(state)) return;
  const userId = id(state);
  if (userId) {
    await accountsService.updateUserLanguage(userId, locale);
    await saveSettings({ locale });
  } else {
    dispatch(updateLocale(locale));
  }
  setTimeout(layoutDirection.reloadApp, PAUSE_BEFORE_RELOAD);
}
