import { setNotifyExceptionFunc } from '#/navigation/src/notify-hooks';
import { appCode } from '#/platform/src/app-code';
import { appState } from '#/platform/src/app-state';
import { layoutDirection } from '#/platform/src/layout-direction';
import { logCollection } from '#/platform/src/log-collection';
import { pushNotifications } from '#/platform/src/push-notifications';
import type { PushNotification } from '#/platform/src/push-notifications/types';
import { sharedSession } from '#/platform/src/shared-session';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { atMost } from '#/utils/src/async/at-most';
import { createLogger } from '#/utils/src/logging/create-logger';
import { getVersion } from '#/utils/src/version/version';
import { onApiCall, setOnCallHook } from '../../api/call-hook';
import { setLogoutHandler } from '../../api/logout-handler';
import { AppUrlController } from '../../controllers/links/app-url-controller';
import { rootUrlHandlers } from '../../controllers/links/handlers/sets/root';
import { AppNotificationsController } from '../../controllers/notifications/app-notifications-controller';
import { loggedInNotificationHandlers } from '../../controllers/notifications/handlers/sets/logged-in';
import { rootNotificationHandlers } from '../../controllers/notifications/handlers/sets/root';
import { prepareServices } from '../../initialisers/prepare-services';
import { initStableIdentifiers } from '../../initialisers/stable-identifiers';
import { registerZelkScreens } from '../../screens/register-screens';
import { init as initLoginLock } from '../../services/idle/login-lock';
import { type LoginService, provideLoginService } from '../../services/live-services';
import { writeNow } from '../../store/state-writer';
import { getStore } from '../../store/store-holder';
import { ensureComplementary } from '../../utils/contentful/ensure-complementary';
import { endExpiredSession } from '../../utils/logout/end-expired-session';
import { AbstractInteractor } from '../abstract-interactor';
import { isLoggedIn } from '../loading/loading-interactor';
import type { RootRouter } from '../root-router';
import { callOffFlush, createAppStateTracker, trackLaunch } from './app-state-analytics';
import { applyLanguage } from './apply-language';
import { openNewRelease } from './open-new-release';
import { waitForWakeup } from './wait-for-wakeup';

const navigationLog = createLogger('app/src/routers/root/root-interactor');

/** Systems end an app that takes half a minute for a push. */
const PUSH_PATIENCE = 25_000;

/** Sets up what every phase needs, and switches phases for whoever asks. It never decides whether somebody is logged in. */
export class RootInteractor extends AbstractInteractor implements LoginService {
  private onFinishLoading: (() => void) | undefined;
  private prepared: Promise<void> | undefined;

  constructor(private readonly router: RootRouter) {
    super();
  }

  /**
   * The services can be used from then on. They are set up once, for the screens or for a push that came before them. The
   * app loads while the screens still wait for their fonts.
   */
  prepare(): Promise<void> {
    this.prepared ??= prepareServices().then(() => void this.router.loader.begin(getStore()));
    return this.prepared;
  }

  /** The navigation is ready: the app loads, and tells at each switch from then on. */
  loading(onFinishLoading?: () => void): void {
    this.onFinishLoading = onFinishLoading;
    this.router.pushLoading(getStore());
  }

  login(_hasAccount: boolean, isFreshSession: boolean): void {
    this.router.switchToLoggedIn(isFreshSession);
    this.onFinishLoading?.();
  }

  logout(): void {
    this.router.switchToLoggedOut();
    this.onFinishLoading?.();
  }

  /** The root component is there. */
  async appDidMount(): Promise<void> {
    trackLaunch();
    await this.attempt('launch notification', async () => {
      const notification = await pushNotifications.takeInitialNotification();
      if (notification) await AppNotificationsController.onNotification(notification);
    });
  }

  /** Resolves when the silent push has been dealt with: in the background the phone sleeps on then. */
  async hearSilentPush(push: PushNotification): Promise<void> {
    await this.attempt('silent push', () =>
      push.foreground
        ? AppNotificationsController.onNotification(push)
        : atMost(PUSH_PATIENCE, this.answerInBackground(push)),
    );
  }

  /** The system may have started the app for the push alone: no screens, no phase that would load it and answer. */
  private async answerInBackground(push: PushNotification): Promise<void> {
    await this.prepare();
    await this.router.loader.load(getStore());
    // The notification takes its words from the content. Until that is read somebody may log out, or open the app.
    if (!isLoggedIn() || !(await ensureComplementary(isLoggedIn))) return;
    const foreground = appState.current() === 'active';
    await AppNotificationsController.answerNow(loggedInNotificationHandlers, { ...push, foreground });
    // The system may end the app right after this.
    await writeNow();
  }

  /**
   * The phases don't wait for the root, so what they rely on comes first. An app that was started in the background has
   * to have a reason before it does the rest.
   */
  protected async didBecomeActive(): Promise<void> {
    registerZelkScreens();
    setNotifyExceptionFunc(({ error, context }) => navigationLog.error('Navigation failed', error, { context }));
    provideLoginService(this, this);
    setLogoutHandler(endExpiredSession);
    setOnCallHook(onApiCall);
    initLoginLock();
    // It starts anew with what the other tab has left: nobody, or the next member.
    const elsewhere = sharedSession.onEnd(layoutDirection.reloadApp);
    this.atEnd(() => elsewhere.remove());
    const release = appCode.onGone(() => void this.attempt('new release', openNewRelease));
    this.atEnd(() => release.remove());
    this.atEnd(callOffFlush);
    this.handleLinks(rootUrlHandlers);
    this.handleNotifications(rootNotificationHandlers);
    const wakeup = waitForWakeup();
    // A handler may take as long as the member does.
    void this.attempt('links', AppUrlController.configureUrlLinking);
    await this.step('notifications', AppNotificationsController.configureNotifications);
    await this.step('language', applyLanguage);

    await this.step('wake-up', () => wakeup);
    this.followAppState(createAppStateTracker());
    logCollection.start({
      token: Container.getInstance(Ids.Vezodadev).ddClientToken ?? '',
      env: 'production',
      version: getVersion(),
      service: 'redurivore-app',
    });
    await this.step('stable identifiers', initStableIdentifiers);
  }
}
