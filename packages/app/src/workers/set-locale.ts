import { engagement } from '#/platform/src/engagement';
import { layoutDirection } from '#/platform/src/layout-direction';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { isRtlLang } from '#/utils/src/locale/is-rtl-lang';
import { setStoredLanguage } from '#/utils/src/locale/stored-language';
import { logout } from '../actions/auth';
import { updateUser } from '../actions/user/user-actions';
import { tokens } from '../utils/encryption-manager/tokens';
import { setLanguage } from '../utils/locale/app-language';
import type { Worker } from './worker';

const PAUSE_BEFORE_DIRECTION = 1500;

/** Keeps the app's language in step with the user's record. */
export const setLocale: Worker = (startListening) => {
  startListening({
    actionCreator: logout,
    effect: () => setStoredLanguage(currentLanguage()),
  });

  startListening({
    actionCreator: updateUser,
    async effect({ payload }, { delay }) {
      const current = currentLanguage();
      const locale = payload.settings?.locale ?? current.locale;
      const gender = payload.profile?.gender ?? current.gender;
      if (locale !== current.locale) {
        void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.SELECT_LANGUAGE, { locale });
        setLanguage({ locale, gender });
        await setStoredLanguage({ locale, gender });
        engagement.setCustomUserAttribute('appLocale', locale);
        engagement.refreshContentCards();
        await tokens.setTokensAndSerialize();
        await delay(PAUSE_BEFORE_DIRECTION);
        layoutDirection.setRTL(isRtlLang(locale));
      } else if (gender !== current.gender) {
        setLanguage({ locale, gender });
        await setStoredLanguage({ locale, gender });
      }
    },
  });
};

function currentLanguage() {
  const { locale, gender } = Container.getInstance(Ids.Content);
  return { locale, gender };
}
