import { pushNotifications } from '#/platform/src/push-notifications';
import { Container } from '#/services/src/container';
import { IndentityTraits } from '#/services/src/enumerations/identity-traits';
import { Ids } from '#/services/src/ids';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { updateUser } from '../actions/user/user-actions';
import { getId } from '../store/user/user-getters';
import { chatSound } from '../store/user/user-selectors';
import type { Worker } from './worker';

const log = createLogger('app/src/workers/update-analytics-identity');

/** For whom all traits were sent last. */
let lastIdentified: string | undefined;
resetAtLogout(() => {
  lastIdentified = undefined;
});

/** Tells the analytics service how the user wants to be told of messages. */
export const updateAnalyticsIdentity: Worker = (startListening) => {
  startListening({
    actionCreator: updateUser,
    async effect({ payload }, { getState }) {
      const id = getId(getState().user);
      const analytics = Container.getInstance(Ids.Analytics);
      try {
        if (!id || id === lastIdentified) {
          const isOn = payload.settings?.chat_sound;
          if (isOn !== undefined) await analytics.setUserIdentity(id, { [IndentityTraits.CLINICIAN_SOUND_ON]: isOn });
          return;
        }
        lastIdentified = id;
        await analytics.setUserIdentity(id, { [IndentityTraits.CLINICIAN_SOUND_ON]: chatSound(getState()) });
        const permission = await pushNotifications.checkPermission();
        if (permission === 'unavailable') return;
        await analytics.setUserIdentity(id, { [IndentityTraits.PUSH_ENABLED]: permission === 'granted' });
      } catch (error) {
        log.error('Error while updating analytics user traits', error);
      }
    },
  });
};
