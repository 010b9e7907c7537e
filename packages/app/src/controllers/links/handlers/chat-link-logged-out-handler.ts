import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { navigateToLogin } from '../../../services/login/navigate-to-login';
import type { UrlHandler } from '../app-url-controller';
import { isDeepLinkApplicable, isUniversalLinkApplicable } from '../link-kinds';
import { QueryMapping } from '../query-mapping';
import { rewriteUniversalLink, UniversalLinkPathMapping } from '../rewrite-universal-link';
import { pendingUrlRecorder } from './pending-url-recorder';

/** Links into a chat or a family need a member, who logs in first and is then led there. */
export const chatLinkLoggedOutHandler: UrlHandler = {
  isApplicable: (_, url) =>
    isDeepLinkApplicable(url, [QueryMapping.addChild]) ||
    (!!url.query.chat_id && CHAT_MARKS.some((mark) => isDeepLinkApplicable(url, [mark]))),
  apply(link, url) {
    pendingUrlRecorder.apply(link, url);
    NavService.reset(Routes.Welcome);
    navigateToLogin();
  },
};

/** The website's pages for a visit, as reminders name them. Whoever logs in, in whichever way, is then led there. */
export const visitPageLoggedOutHandler: UrlHandler = {
  isApplicable: (_, url) =>
    isUniversalLinkApplicable(url) && VISIT_PAGES.some((path) => rewriteUniversalLink(url, '')?.path === path),
  apply: (link, url) => pendingUrlRecorder.apply(link, url),
};

const { launchChat, appointments, calls, joinAppointment } = UniversalLinkPathMapping;
const VISIT_PAGES = [launchChat, appointments, calls, joinAppointment];

const CHAT_MARKS = [QueryMapping.launchChat, QueryMapping.startPreshare, QueryMapping.openIrr];
