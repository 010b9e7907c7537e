import { inThisSession } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { UrlHandler } from '../app-url-controller';
import {
  getResolvedChatIdByCaseId,
  navigateToCareTeamChat,
  navigateToChatAndTriggerButtonPress,
} from '../chat-navigation';
import { isDeepLinkApplicable, isUniversalLinkApplicable } from '../link-kinds';
import { QueryMapping } from '../query-mapping';

const log = createLogger('app/src/controllers/links/handlers/chat-handlers');

/** Opens a chat by its own id, or by that of the case behind it. */
export const launchChatInHandler: UrlHandler = {
  isApplicable: (_, url) =>
    isDeepLinkApplicable(url, [QueryMapping.launchChat]) && !!(url.query.chat_id || url.query.case_id),
  async apply(_, { query }) {
    const isSameSession = inThisSession();
    const chatId = query.chat_id || (await getResolvedChatIdByCaseId(query.case_id));
    if (!isSameSession()) return;
    if (chatId) await navigateToChatAndTriggerButtonPress(chatId);
    else log.warn('caseId is bad');
  },
};

/** Opens a chat, and over it the report of its results. */
export const openIrrInHandler: UrlHandler = {
  isApplicable: (_, url) => isDeepLinkApplicable(url, [QueryMapping.openIrr]) && !!url.query.chat_id,
  apply: (_, { query }) => navigateToChatAndTriggerButtonPress(query.chat_id ?? '', { shouldOpenIrr: true }),
};

/** Only a link to the website leads here. */
export const careTeamInHandler: UrlHandler = {
  isApplicable: (_, url) => url.pathname.includes('care-team') && !isUniversalLinkApplicable(url),
  apply: navigateToCareTeamChat,
};
