import { device } from '#/platform/src/device';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getGeoLocation } from '#/utils/src/locale/get-geo-location';
import { getLang } from '#/utils/src/locale/get-lang';
import { LOCALES } from '#/utils/src/locale/locales';
import { getStoredLanguage } from '#/utils/src/locale/stored-language';

export const AppDisableReason = { ISRAEL_ZELK_APP_SHUT_DOWN: 'israel_zelk_app_shut_down' } as const;

export type AppDisableReason = (typeof AppDisableReason)[keyof typeof AppDisableReason];

/** The main edition has ended its service for Hebrew speakers in Israel. Whose country isn't known may use the app. */
export async function checkIfAppIsDisabled(): Promise<AppDisableReason | undefined> {
  if (!Container.getInstance(Ids.Vezodadev).isZelk) return undefined;
  const [geo, language] = await Promise.all([getGeoLocation(), getStoredLanguage()]);
  const speaksHebrew = getLang(device.locale) === getLang(LOCALES.HEBREW) || language?.locale === LOCALES.HEBREW;
  return geo?.country === 'IL' && speaksHebrew ? AppDisableReason.ISRAEL_ZELK_APP_SHUT_DOWN : undefined;
}
