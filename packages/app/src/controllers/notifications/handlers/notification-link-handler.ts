import { NavService } from '#/navigation/src/nav-service';
import { appState } from '#/platform/src/app-state';
import { device } from '#/platform/src/device';
import { Routes } from '#/services/src/routes';
import { atMost } from '#/utils/src/async/at-most';
import { inThisSession } from '#/utils/src/async/session-scope';
import { untilInFront } from '#/utils/src/async/until-in-front';
import { internalUniversalHandler } from '../../links/handlers/internal-universal-handler';
import type { NotificationHandler } from '../app-notifications-controller';
import type { Payload } from '../normalize-payload';
import { textIn } from '../read-payload';

/** A tap brings the app to the front within this time; a push that merely arrived doesn't. */
const TIME_TO_FRONT = 5000;

/** Follows the link of a push from the engagement service, but never leads away whoever is using the app as it arrives. */
export const notificationLinkHandler: NotificationHandler = {
  isApplicable: (payload, { foreground }) => !foreground && !!linkIn(payload),
  async apply(payload) {
    const isSameSession = inThisSession();
    const uri = linkIn(payload);
    if (!uri) return;
    await atMost(TIME_TO_FRONT, untilInFront());
    if (appState.current() !== 'active' || !isSameSession()) return;
    if (payload.ab_use_webview) NavService.navigate(Routes.WebviewCard, { uri });
    else await internalUniversalHandler(uri);
  },
};

const linkIn = (payload: Payload) => textIn(device.os === 'ios' ? payload.ab_uri : payload.uri);
