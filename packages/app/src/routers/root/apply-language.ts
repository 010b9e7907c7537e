import { device } from '#/platform/src/device';
import { layoutDirection } from '#/platform/src/layout-direction';
import { isRtlLang } from '#/utils/src/locale/is-rtl-lang';
import { setDateLocale } from '#/utils/src/locale/set-date-locale';
import { getStoredLanguage } from '#/utils/src/locale/stored-language';
import { setLanguage } from '../../utils/locale/app-language';

/** The app speaks the language that the member chose; until then dates are written as the phone writes them. */
export async function applyLanguage(): Promise<void> {
  setDateLocale(device.locale);
  const language = await getStoredLanguage();
  if (!language) return;
  setLanguage(language);
  layoutDirection.setRTL(isRtlLang(language.locale ?? ''));
}
