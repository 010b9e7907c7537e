import { openPermissions } from '#/common-components/src/alerts/open-permissions';
import { NavService } from '#/navigation/src/nav-service';
import { showUntilDone } from '#/navigation/src/show-until-done';
import { appState } from '#/platform/src/app-state';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('video-call/src/permissions/ask-in-popup');

interface Choice {
  title: string;
  /** Under which name the press is tracked. */
  target?: string;
}

interface Question {
  title: string;
  body: string;
  analyticsScreenName: string;
  accept?: Choice;
  /** Opens the app's page of the system settings. The popup stays until the member comes back with the matter settled. */
  settings?: Choice & { isSettled: () => Promise<boolean> };
  decline: Choice & { action?: () => Promise<void> };
}

/** False when the member declines, or something else takes the popup away. */
export async function askInPopup(question: Question): Promise<boolean> {
  const { title, body, analyticsScreenName, accept, settings, decline } = question;
  let goOnIfSettled = async () => {};
  const returns = appState.addListener((state) => state === 'active' && run(goOnIfSettled));
  const answer = await showUntilDone<boolean>(({ onDone }) => {
    goOnIfSettled = async () => {
      if (await settings?.isSettled()) onDone(true);
    };
    NavService.navigate(Routes.PopupModal, {
      title,
      body,
      analyticsScreenName,
      primaryButtonTitle: accept?.title ?? settings?.title,
      onPressPrimary: () => {
        track(accept ?? settings);
        if (accept) onDone(true);
        else run(() => openSettings().then(goOnIfSettled));
      },
      secondaryButtonTitle: decline.title,
      onPressSecondary: () => {
        track(decline);
        if (decline.action) run(decline.action);
        onDone(false);
      },
    });
  }).finally(() => returns.remove());
  answer?.leave();
  return answer?.result ?? false;
}

function track(choice: Choice | undefined): void {
  if (choice?.target) void Container.getInstance(Ids.Analytics).trackButtonPress(choice.target);
}

function run(action: () => Promise<void>): void {
  action().catch((error) => log.warn('Something that a permission popup led to did not open', error));
}

function openSettings(): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  return openPermissions({
    title: content.getString('call.permissions.no_settings.title'),
    message: content.getString('call.permissions.no_settings.body'),
  });
}
