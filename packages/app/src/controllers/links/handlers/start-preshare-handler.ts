import { api } from '#/drelmpy-http-api-client/src/api';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import {
  Emitter,
  EVENT_CHAT_FOOTER_CHANGE,
  ON_ZelkMD_BUTTON_PRESS,
  ON_ZelkMD_FOOTER_MOUNT,
} from '#/utils/src/events/events';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { UrlHandler } from '../app-url-controller';
import { navigateToChatAndTriggerButtonPress } from '../chat-navigation';
import { isDeepLinkApplicable } from '../link-kinds';
import { QueryMapping } from '../query-mapping';

const log = createLogger('app/src/controllers/links/handlers/start-preshare-handler');

/** Opens a chat that has its results, and takes the first offer of the doctor service for the member. */
export const startPreshareInHandler: UrlHandler = {
  isApplicable: (_, url) => isDeepLinkApplicable(url, [QueryMapping.startPreshare]) && !!url.query.chat_id,
  apply: (_, { query: { chat_id: chatId = '' } }) =>
    navigateToChatAndTriggerButtonPress(chatId, {}, () => pressOfferOnceShown(chatId)),
};

/** Ends the wait of the last link. */
let stopWaiting: (() => void) | undefined;

resetAtLogout(() => stopWaiting?.());

function pressOfferOnceShown(chatId: string): void {
  // The press goes to whichever chat showed its offers last.
  let isShown = false;
  const onOffersMount = (mountedChatId: string) => {
    isShown = mountedChatId === chatId;
  };
  const onFooterChange = async () => {
    if (!isShown) return;
    Emitter.removeListener(EVENT_CHAT_FOOTER_CHANGE, onFooterChange);
    try {
      const offer = (await api.getCtaPromoFooter(chatId)).post_results_cta?.[0];
      if (offer && isShown) Emitter.emit(ON_ZelkMD_BUTTON_PRESS, offer);
    } catch (error) {
      log.error('Could not get post results cta', error);
    }
    stop();
  };
  const stop = () => {
    isShown = false;
    Emitter.removeListener(ON_ZelkMD_FOOTER_MOUNT, onOffersMount);
    Emitter.removeListener(EVENT_CHAT_FOOTER_CHANGE, onFooterChange);
  };
  stopWaiting?.();
  stopWaiting = stop;
  Emitter.addListener(ON_ZelkMD_FOOTER_MOUNT, onOffersMount);
  Emitter.addListener(EVENT_CHAT_FOOTER_CHANGE, onFooterChange);
}
