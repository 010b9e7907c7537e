import { appState } from '#/platform/src/app-state';
import type { AppStateName } from '#/platform/src/app-state/types';
import { atMost } from '#/utils/src/async/at-most';
import { CancelledError, isCancelled } from '#/utils/src/async/cancelled-error';
import { untilReconnected } from '#/utils/src/async/until-reconnected';
import { createLogger } from '#/utils/src/logging/create-logger';
import { AppUrlController, type UrlHandler } from '../controllers/links/app-url-controller';
import { pendingUrlRecorder } from '../controllers/links/handlers/pending-url-recorder';
import {
  AppNotificationsController,
  type NotificationHandler,
} from '../controllers/notifications/app-notifications-controller';
import { pendingNotificationRecorder } from '../controllers/notifications/handlers/pending-notification-recorder';
import { Lifecycle } from './lifecycle';

const log = createLogger('app/src/routers/abstract-interactor');

const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

/**
 * What the app does in one phase of its life. A phase may be left at any moment, also in the middle of its activation:
 * each takes back what it has set up by then, and `step` lets none go on after its end.
 */
export abstract class AbstractInteractor extends Lifecycle {
  /** Nobody waits for an activation. Links and notifications are kept until the phase, or a later one, answers them. */
  activate(): void {
    this.handleLinks([pendingUrlRecorder]);
    this.handleNotifications([pendingNotificationRecorder]);
    this.meanwhile(this.didBecomeActive());
  }

  deactivate(): void {
    this.triggerLifecycleDestruct();
  }

  protected abstract didBecomeActive(): Promise<void>;

  /** Lets a row of steps go on by itself, until its end or that of the phase. */
  protected meanwhile(steps: Promise<void>): void {
    steps.catch((error) => {
      if (!isCancelled(error)) log.error('An activation ended early', error);
    });
  }

  /** Takes one step of the activation and waits for it. Without the phase there is no next one. */
  protected async step<Result>(name: string, run: () => Result): Promise<Awaited<Result> | undefined> {
    const result = await this.attempt(name, run);
    if (!this.isLive) throw new CancelledError();
    return result;
  }

  /** Does something whose failure is logged and holds up nothing; it then gives nothing. */
  protected async attempt<Result>(name: string, run: () => Result): Promise<Awaited<Result> | undefined> {
    try {
      return await run();
    } catch (error) {
      log.error('The app goes on without a step that failed', error, { step: name });
      return undefined;
    }
  }

  /** As `step`; resolves with whether it succeeded. */
  protected async succeeds(name: string, run: () => Promise<unknown>): Promise<boolean> {
    return (await this.step(name, () => run().then(() => true))) ?? false;
  }

  /**
   * Takes a step that failed again, after ever longer pauses, until it succeeds: a lost connection only delays it. When the
   * connection or the member comes back, it is time at once.
   */
  protected async retry(name: string, run: () => Promise<unknown>): Promise<void> {
    let pause = FIRST_PAUSE;
    do {
      await this.step('pause', () => atMost(pause, untilReconnected()));
      pause = Math.min(2 * pause, LONGEST_PAUSE);
    } while (!(await this.succeeds(name, run)));
  }

  protected handleLinks(handlers: readonly UrlHandler[]): void {
    AppUrlController.addUrlHandlers(handlers);
    this.atEnd(() => AppUrlController.removeUrlHandlers(handlers));
  }

  protected handleNotifications(handlers: readonly NotificationHandler[]): void {
    AppNotificationsController.addNotificationHandlers(handlers);
    this.atEnd(() => AppNotificationsController.removeNotificationHandlers(handlers));
  }

  /** Also those that came before there was anybody to answer them; resolves when these have been followed. */
  protected answerLinks(handlers: readonly UrlHandler[]): Promise<void> {
    AppUrlController.removeUrlHandlers([pendingUrlRecorder]);
    this.handleLinks(handlers);
    return this.attempt('pending links', () => pendingUrlRecorder.replay(handlers));
  }

  /** As `answerLinks`. */
  protected answerNotifications(handlers: readonly NotificationHandler[]): void {
    AppNotificationsController.removeNotificationHandlers([pendingNotificationRecorder]);
    this.handleNotifications(handlers);
    void this.attempt('pending notifications', () => pendingNotificationRecorder.replay(handlers));
  }

  protected followAppState(listener: (state: AppStateName) => unknown): void {
    const subscription = appState.addListener((state) => void this.attempt(`app ${state}`, () => listener(state)));
    this.atEnd(() => subscription.remove());
  }
}
