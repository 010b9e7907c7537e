import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { FunnelTargets } from '#/services/src/targets/funnel-targets';
import { inThisSession } from '#/utils/src/async/session-scope';
import { EVENT_LOGIN_DID_FINISH, waitOnce } from '#/utils/src/events/events';
import { updatePellorStatus } from '../../actions/onboarding';
import { setPellorSync } from '../../actions/user/user-actions';
import { identity } from '../../api/identity';
import { activateAppLoginLock } from '../../services/idle/login-lock';
import { dispatchConfirmLoginSuccess } from '../../services/login/report-login';
import { dispatch } from '../../store/store-holder';
import { homepageOnLoginFinish } from '../../workers/homepage-on-login-finish';
import type { PellorMode } from './create-pellor-login-url';

/** "expired": the page was opened with an access token that has had its time. */
export type PellorOutcome = 'loginEnded' | 'connected' | 'left' | 'conflict' | 'expired';

/** Does what the health plan's result asks for. Rejects with the plan's own code where it has failed. */
export async function settlePellorLogin(result: Record<string, string>, mode: PellorMode): Promise<PellorOutcome> {
  if (result.error) return explainFailure(result, mode);
  if (mode === 'login') {
    dispatchConfirmLoginSuccess(await identity.pellorLogin(result));
    homepageOnLoginFinish();
    return (await waitOnce(EVENT_LOGIN_DID_FINISH)) ? 'loginEnded' : 'left';
  }

  const isSameSession = inThisSession();
  await identity.pellorAssociate(result);
  if (!isSameSession()) return 'left';
  void Container.getInstance(Ids.Analytics).trackFunnelEvent(FunnelTargets.TRV_LOGIN_SUCCESS);
  dispatch(updatePellorStatus(true));
  activateAppLoginLock();
  dispatch(setPellorSync(true));
  return 'connected';
}

function explainFailure({ error, isLogicalError, isConflicting }: Record<string, string>, mode: PellorMode) {
  if (mode === 'associate' && error === 'drelmpy_token_expired') return 'expired';
  if (isLogicalError) return 'left';
  if (mode === 'associate' && isConflicting) return 'conflict';
  throw new Error(error);
}
