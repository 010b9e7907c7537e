import { NEW_PRIMARY_CARE_CHAT, NEW_URGENT_CARE_CHAT } from '#/common-components/src/health-chat/get-init-chat-data';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { FunnelTargets } from '#/services/src/targets/funnel-targets';
import { inThisSession } from '#/utils/src/async/session-scope';
import { isEligible } from '../../../api/eligibility';
import { getOngoingPrimaryCareChatId } from '../../../store/chats/chats-selectors';
import type { UrlHandler } from '../app-url-controller';
import {
  continueOrStartChat,
  navigateToCaseBySymptom,
  navigateToMentalHealthChat,
  navigateToRenewRxLandingPage,
} from '../chat-navigation';
import { isDeepLinkApplicable } from '../link-kinds';
import { QueryMapping } from '../query-mapping';

// Links that lead to a kind of care: into the member's chat of that kind, or into a new one.

export const primaryCareInHandler = onMark(QueryMapping.primaryCare, () => {
  track(FunnelTargets.TRIGGER_URL_PRIMARY_CARE);
  NavService.navigate(Routes.HomeTab);
  return openPrimaryCareChat();
});

export const ongoingCareInHandler = onMark(QueryMapping.ongoingCare, openPrimaryCareChat);

export const mentalHealthInHandler = onMark(QueryMapping.mentalHealth, () => {
  track(FunnelTargets.TRIGGER_URL_MENTAL_HEALTH);
  return navigateToMentalHealthChat();
});

export const urgentCareInHandler = onMark(QueryMapping.urgentCare, () => {
  track(FunnelTargets.TRIGGER_URL_URGENT_CARE);
  NavService.navigate(Routes.HomeTab);
  NavService.navigate(Routes.UrgentCareChat, { initChatData: { ...NEW_URGENT_CARE_CHAT } });
});

export const commonCareInHandler = onMark(QueryMapping.commonCare, () => NavService.navigate(Routes.CommonCare));

/** Always begins with the page, also where a renewal is under way. */
export const renewRxInHandler = onMark(QueryMapping.renewRx, () => {
  track(FunnelTargets.TRIGGER_URL_RENEW_RX);
  NavService.navigate(Routes.HomeTab);
  NavService.navigate(Routes.RenewPrescriptionLandingPage, {});
});

export const launchRenewRxInHandler = onMark(QueryMapping.launchRenewRx, navigateToRenewRxLandingPage);

export const healthProfileInHandler: UrlHandler = {
  isApplicable: (_, url) => isDeepLinkApplicable(url, [QueryMapping.healthProfile, QueryMapping.primaryMember]),
  apply: () => NavService.navigate(Routes.MeSection),
};

/** The treatment isn't offered to a member whose insurance covers their care. */
export const edInHandler = onMark(QueryMapping.ed, async () => {
  const isSameSession = inThisSession();
  if ((await isEligible(true)) || !isSameSession()) return;
  track(FunnelTargets.TRIGGER_URL_ED);
  await navigateToCaseBySymptom('erectile_dysfunction');
});

function onMark(mark: string, apply: () => unknown): UrlHandler {
  return { isApplicable: (_, url) => isDeepLinkApplicable(url, [mark]), apply };
}

function track(target: string): void {
  void Container.getInstance(Ids.Analytics).trackFunnelEvent(target);
}

function openPrimaryCareChat(): Promise<void> {
  return continueOrStartChat(getOngoingPrimaryCareChatId, (chatId) =>
    NavService.navigate(Routes.AppChat, chatId ? { chatId } : { initChatData: { ...NEW_PRIMARY_CARE_CHAT } }),
  );
}
