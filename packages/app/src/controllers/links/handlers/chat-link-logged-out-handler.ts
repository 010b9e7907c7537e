import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { navigateToLogin } from '../../../services/login/navigate-to-login';
import type { UrlHandler } from '../app-url-controller';
import { isDeepLinkApplicable } from '../link-kinds';
import { QueryMapping } from '../query-mapping';

/** Links into a chat or a family need a member, who logs in first. */
export const chatLinkLoggedOutHandler: UrlHandler = {
  isApplicable: (_, url) =>
    isDeepLinkApplicable(url, [QueryMapping.addChild]) ||
    (!!url.query.chat_id && CHAT_MARKS.some((mark) => isDeepLinkApplicable(url, [mark]))),
  apply() {
    NavService.reset(Routes.Welcome);
    navigateToLogin();
  },
};

const CHAT_MARKS = [QueryMapping.launchChat, QueryMapping.startPreshare, QueryMapping.openIrr];
