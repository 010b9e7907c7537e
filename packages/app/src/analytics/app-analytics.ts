/*
 * Forms the app's analytics service out of shared functions for sending, context and geo override,
 * and of the chat tracking it inherits. It adds presses of the back control and the report that a
 * clinician's message was seen. That report depends on the app state: `onNewMessage` decides
 * whether a message qualifies, and `reportWhenSeen` sends at once or at the next return to the
 * foreground.
 */
import { getSearchSession } from '#/decorators/src/search-session';
import { setNotifyGoBackFunc } from '#/navigation/src/notify-hooks';
import { appState } from '#/platform/src/app-state';
import type { Analytics, AnalyticsProperties } from '#/services/src/contracts/analytics';
import { MessageTargets } from '#/services/src/targets/message-targets';
import { inThisSession } from '#/utils/src/async/session-scope';
import { Emitter, EVENT_OPEN_CHAT_SCREEN_FROM_BACKGROUND, EVENT_SESSION_CREATED } from '#/utils/src/events/events';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { ServerMessage } from '#/wire/src/chat';
import { getGeoOverride, shouldOverrideGeo } from '../utils/geo-override/geo-override';
import { getContext, isContext, setContext } from './background/analytics-context';
import { AnalyticsPackage } from './chat/analytics-package';
import { Sources } from './chat/sources';
import { logEvent, setUserIdentity, trackSession } from './track';

const log = createLogger('app/src/analytics/app-analytics');

// Runs when the module loads and not per instance, so a second instance would not tell a session
// start twice.
Emitter.addListener(EVENT_SESSION_CREATED, trackSession);

/** The analytics service of the app. */
export class AppAnalytics extends AnalyticsPackage implements Analytics {
  readonly logEvent = logEvent;
  readonly setContext = setContext;
  readonly getContext = getContext;
  readonly isContext = isContext;
  readonly getSearchSession = getSearchSession;
  readonly getGeoOverride = getGeoOverride;
  readonly shouldOverrideGeo = shouldOverrideGeo;

  constructor() {
    super();
    // Going back from `settings` is tracked with the target `settings_back`.
    setNotifyGoBackFunc((screenName) => this.trackButtonPress(`${screenName}_back`));
  }

  /** Sends nothing: every tracked event reaches the event-routing service by itself. */
  sendToSegment(_event: string, _payload?: AnalyticsProperties): void {
    log.error(
      'Segment implementation for Zelk application is not complete. Did you mean to send the event to Segment for SDK',
    );
  }

  async setUserIdentity(id: string | null, traits?: AnalyticsProperties): Promise<void> {
    // The result is not awaited, so the caller is not held up by the services.
    setUserIdentity(id, traits);
  }

  protected override onNewMessage(message: ServerMessage): void {
    super.onNewMessage(message);
    if (message.source === Sources.VIRTUAL_DOC) this.reportWhenSeen(message);
  }

  /** A clinician's message that comes while the app is away is seen when the member is back. */
  private reportWhenSeen({ _id, provider_type }: ServerMessage): void {
    // Reads the active chat when it runs, not when the message comes.
    const report = () =>
      this.trackMessageEvent(MessageTargets.PATIENT_VIEW, {
        messageId: _id,
        chatId: this._activeChatId,
        providerType: provider_type,
        chatType: this._extraData?.chatType,
      });
    if (appState.current() === 'active') {
      void report();
      return;
    }
    // Must be taken before the wait: asked for on the return, it would stand for whoever is logged
    // in then.
    const isSameMember = inThisSession();
    const returns = appState.addListener((state) => {
      if (state === 'active') Emitter.emit(EVENT_OPEN_CHAT_SCREEN_FROM_BACKGROUND);
    });
    Emitter.once(EVENT_OPEN_CHAT_SCREEN_FROM_BACKGROUND, () => {
      // `once` drops this handler by itself, but the app-state listener has to be removed here, or
      // it would emit the event again at each later return.
      returns.remove();
      if (isSameMember()) void report();
    });
  }
}
