import { device } from '#/platform/src/device';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getLang } from '#/utils/src/locale/get-lang';
import { LOCALES } from '#/utils/src/locale/locales';
import { setDateLocale } from '#/utils/src/locale/set-date-locale';
import { getStoredLanguage, setStoredLanguage } from '#/utils/src/locale/stored-language';
import { createLogger } from '#/utils/src/logging/create-logger';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import { updateCurrentUser, updateLocale } from '../actions/user/user-actions';
import { dispatch } from '../store/store-holder';
import { getSupportedLocales } from '../utils/locale/app-language';
import { fetchStaticContent } from './fetch-static-content';

const log = createLogger('app/src/loader/load-phone-settings-language');

/** Has the app speak the phone's language, or English, where it can and the member's own is another one. */
export async function loadPhoneSettingsLanguage(forceEnglish: boolean): Promise<void> {
  const language = getLang(forceEnglish ? LOCALES.ENGLISH : device.locale);
  const stored = await getStoredLanguage();
  if (stored?.locale && getLang(stored.locale) === language) return;
  const locale = getSupportedLocales().find(({ value }) => getLang(value) === language)?.value;
  if (!locale) return;

  const { userId } = Container.getInstance(Ids.UserProvider);
  try {
    if (userId) await accountsService.updateUserLanguage(userId, locale);
  } catch (error) {
    // Everything keeps the former language, and the next start tries again.
    log.warn('The accounts service was not told of the phone’s language', error);
    return;
  }
  dispatch(userId ? updateCurrentUser({ settings: { locale } }) : updateLocale(locale));
  const content = Container.getInstance(Ids.Content);
  content.locale = locale;
  setDateLocale(locale);
  await setStoredLanguage({ locale, gender: content.gender });
  await fetchStaticContent();
  void Container.getInstance(Ids.Analytics).trackLanguageChanged(locale);
}
