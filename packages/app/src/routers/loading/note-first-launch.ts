import { keyValueStore } from '#/platform/src/key-value-store';
import { pushNotifications } from '#/platform/src/push-notifications';
import { Container } from '#/services/src/container';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { AppTargets } from '#/services/src/targets/app-targets';
import { getGeoLocation } from '#/utils/src/locale/get-geo-location';
import { matchLocaleToGeo } from '#/utils/src/locale/match-locale';
import { getStoredLanguage } from '#/utils/src/locale/stored-language';
import { createLogger } from '#/utils/src/logging/create-logger';
import { setFirstLaunchStatus } from '../../actions/auth';
import { getFirstLaunchStatus } from '../../store/chats/chats-accessors';
import { FirstLaunchStatusEnum } from '../../store/chats/chats-state';
import { dispatch, getState } from '../../store/store-holder';
import { setAppLocale } from './set-app-locale';

const log = createLogger('app/src/routers/loading/note-first-launch');

const FIRST_LAUNCH_SENT = '@Drelm:FirstLaunchEventSent';

/** The first launch lasts until the app has been left and started again. */
export async function noteFirstLaunch(): Promise<void> {
  if (await keyValueStore.getItem(FIRST_LAUNCH_SENT)) {
    if (getFirstLaunchStatus(getState().chatsNew) !== FirstLaunchStatusEnum.FIRST_LAUNCH_WAS_INACTIVE) return;
    dispatch(setFirstLaunchStatus(FirstLaunchStatusEnum.NOT_FIRST_LAUNCH));
    return;
  }
  void Container.getInstance(Ids.Analytics).trackAppEvent(AppTargets.LAUNCH_FIRST, { context: contextTypes.GLOBAL });
  pushNotifications.setBadge(0).catch((error) => log.warn('The badge was not cleared', error));
  const stored = await getStoredLanguage();
  setAppLocale(stored?.locale ?? matchLocaleToGeo(await getGeoLocation()));
  dispatch(setFirstLaunchStatus(FirstLaunchStatusEnum.FIRST_LAUNCH));
  await keyValueStore.setItem(FIRST_LAUNCH_SENT, 'true');
}
