import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import type { UrlHandler } from '../app-url-controller';
import { isUniversalLinkApplicable } from '../link-kinds';

/** Shows the main tab that the link names. */
export const tabInHandler: UrlHandler = {
  isApplicable: (_, url) => TABS.has(url.query.tab) && !isUniversalLinkApplicable(url),
  apply: (_, { query }) => TABS.get(query.tab)?.(),
};

const openHome = () => NavService.navigate(Routes.HomeTab);
const openChats = () => NavService.navigate(Routes.ChatsTab);
const openProfile = () => NavService.navigate(Routes.ProfileTab);
const openCarePlan = () => NavService.navigate(Routes.CarePlanTab, { shouldRefreshData: true });

const TABS = new Map<string | undefined, () => void>([
  ['home', openHome],
  ['app', openHome],
  ['wob', openHome],
  ['scheduling', openHome],
  ['chats', openChats],
  ['my-care', openChats],
  ['profile', openProfile],
  ['care_plan', openCarePlan],
  ['care-plan', openCarePlan],
]);
