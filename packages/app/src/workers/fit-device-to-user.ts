/*
 * Compares the user who has logged in with the language and gender stored before, and adjusts the
 * device to them. The location setting is handled for every login; the layout direction only after
 * a change of language or gender, and after a pause.
 */
import { layoutDirection } from '#/platform/src/layout-direction';
import { isRtlLang } from '#/utils/src/locale/is-rtl-lang';
import type { StoredLanguage } from '#/utils/src/locale/stored-language';
import { getLocationPermissionsState } from '#/utils/src/location/location-permission';
import { createLogger } from '#/utils/src/logging/create-logger';
import { setLocalNotificationSetting } from '../actions/user/user-actions';
import { dispatch, getState } from '../store/store-holder';
import { getGender, locale as getLocale, notificationSetting } from '../store/user/user-getters';

const log = createLogger('app/src/workers/fit-device-to-user');

const PAUSE_BEFORE_DIRECTION = 500;

/** Brings the location setting and the layout's direction in line with the user who has logged in. */
export async function fitDeviceToUser(former: StoredLanguage, isSameSession: () => boolean): Promise<void> {
  const { user } = getState();
  const locale = getLocale(user);
  const isSameLanguage = locale === former.locale && getGender(user) === former.gender;
  // The session is checked last, after the wait for the permission, so that the setting of a user
  // who came in meanwhile is not touched.
  if (notificationSetting(user, 'location') && !(await mayLocate()) && isSameSession()) {
    dispatch(setLocalNotificationSetting(false, 'location'));
  }
  // An empty former value differs from any user with a locale, so the direction is then set too.
  if (isSameLanguage) return;
  await new Promise((resolve) => setTimeout(resolve, PAUSE_BEFORE_DIRECTION));
  layoutDirection.setRTL(isRtlLang(locale));
}

async function mayLocate(): Promise<boolean> {
  try {
    // Any state other than authorized counts as no, and so does a lookup that fails.
    return (await getLocationPermissionsState()) === 'authorized';
  } catch (error) {
    log.error('The location permission is unknown', error);
    return false;
  }
}
