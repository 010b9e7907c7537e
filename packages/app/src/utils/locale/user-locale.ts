import { getGeoLocation } from '#/utils/src/locale/get-geo-location';
import { createLogger } from '#/utils/src/logging/create-logger';
import { updateCurrentUser, updateGeo } from '../../actions/user/user-actions';
import { dispatch, getState } from '../../store/store-holder';
import { geoLocation, locale } from '../../store/user/user-selectors';

const log = createLogger('app/src/utils/locale/user-locale');

/** Notes in the user's record, on the phone alone, where the phone's address on the internet is. */
export async function updateLocalUserGeo(): Promise<void> {
  try {
    const geo = await getGeoLocation();
    if (geo) dispatch(updateGeo({ ...geo, geoSource: 'ip' }));
  } catch (error) {
    log.error('can not get geo', error);
    throw error;
  }
}

/** Tells the backend where the member is and which language they read. */
export function flushUserLocaleData(): void {
  const state = getState();
  dispatch(updateCurrentUser({ profile: { geo: geoLocation(state) }, settings: { locale: locale(state) } }));
}
