import { api } from '#/drelmpy-http-api-client/src/api';
import { NewestRun } from '#/utils/src/async/newest-run';
import { inThisSession } from '#/utils/src/async/session-scope';
import {
  fetchUser,
  fetchUserSucccess,
  resetForNewUser,
  setIdentityData,
  setUserData,
} from '../actions/user/user-actions';
import { mix } from '../api/mix';
import { expectHomepageCases } from '../store/chats/homepage-cases';
import type { Worker } from './worker';

const runs = new NewestRun();

/** Brings the user and the chats up to date. A failure leaves what the store has, and nobody is told. */
export const fetchUserData: Worker = (startListening) => {
  // A login loads the user itself; an older refresh must not overwrite that.
  startListening({ actionCreator: resetForNewUser, effect: () => runs.drop() });

  startListening({
    actionCreator: fetchUser,
    async effect(_, { dispatch }) {
      const isNewest = runs.start();
      const isSameSession = inThisSession();
      try {
        const { identity, user } = await mix.fetchUserAsync();
        const storeCases = expectHomepageCases();
        const { cases } = await api.getHomepage();
        if (!isNewest() || !isSameSession()) return;
        if (identity) dispatch(setIdentityData(identity));
        dispatch(setUserData(user));
        storeCases(cases);
        dispatch(fetchUserSucccess());
      } catch {
        // The next refresh tries again.
      }
    },
  });
};
