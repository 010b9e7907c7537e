import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { showUntilDone } from '#/navigation/src/show-until-done';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { ld } from '#/utils/src/feature-flags/ld';
import { createLogger } from '#/utils/src/logging/create-logger';
import { UserFlag } from '#/wire/src/users';
import { readTerms } from '../../../services/onboarding/read-terms';
import { acceptedTerms, getTOSCurrentVersion, saveTosVersion } from '../../../services/onboarding/terms-gate';
import { ensureComplementary } from '../../../utils/contentful/ensure-complementary';
import type { Lifecycle } from '../../lifecycle';

const log = createLogger('app/src/routers/logged-in/start-prompts/terms-update');

/** Has the member accept terms that have changed. Resolves when the popup has gone. */
export async function navigateToTOSIfNeeded(phase: Lifecycle): Promise<void> {
  const version = getTOSCurrentVersion();
  if (!version || !ld.readFlag('enable-home-tab-tos', false)) return;
  const { _id: userId, flags } = await api.getUser();
  if (String(flags?.saw_tos_version) === version) return;
  const accepted = await acceptedTerms.of(userId);
  if (!phase.isLive) return;
  if (accepted === version) return tellBackend(userId, version);

  const content = Container.getInstance(Ids.Content);
  const body = await ensureComplementary(() => readTerms('gdpr.popup.home_screen'));
  if (!phase.isLive) return;
  const popup = await showUntilDone(({ onDone }) =>
    NavService.navigate(Routes.PopupModal, {
      body,
      submitTestID: 'tos.accept',
      primaryButtonTitle: content.getString('gdpr.button.accept'),
      // After a failure the popup stays, for another press.
      onPressPrimary: oneRunAtATime(() =>
        acceptTerms(userId, version).then(onDone, (error) => tellOfFailure(error, phase)),
      ),
      bodyTextAlignment: 'center',
      showClose: false,
      enableBackdropPress: false,
      analyticsScreenName: ScreenViewTargets.UPDATE_TERMS_POPUP,
    }),
  );
  popup?.leave();
}

async function acceptTerms(userId: string, version: string): Promise<void> {
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.CONFIRM_NEW_TERMS);
  await saveTosVersion(version);
  await acceptedTerms.note(userId, version);
  await tellBackend(userId, version);
}

async function tellBackend(userId: string, version: string): Promise<void> {
  await api.setUserFlag(UserFlag.SAW_TOS_VERSION, version);
  await acceptedTerms.forget(userId);
}

function tellOfFailure(error: unknown, phase: Lifecycle): void {
  log.error('The accepted terms were not noted', error);
  if (!phase.isLive) return;
  const content = Container.getInstance(Ids.Content);
  void raiseAlert({
    title: content.getString('common.error.server.title', 'Something went wrong...'),
    message: content.getString('common.error.server.body'),
  });
}
