import { getGeoLocation } from '#/utils/src/locale/get-geo-location';
import { updateCurrentUser, updateGeo } from '../../actions/user/user-actions';
import { dispatch, getState } from '../../store/store-holder';
import { geoLocation, locale } from '../../store/user/user-selectors';

/** Notes in the user's record, on the phone alone, where the phone's address on the internet is. */
export async function updateLocalUserGeo(): Promise<void> {
  const geo = await getGeoLocation();
  if (geo) dispatch(updateGeo({ ...geo, geoSource: 'ip' }));
}

/** Tells the backend where the member is and which language they read. */
export function flushUserLocaleData(): void {
  const state = getState();
  dispatch(updateCurrentUser({ profile: { geo: geoLocation(state) }, settings: { locale: locale(state) } }));
}
