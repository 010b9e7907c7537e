import { navigateToHealthChat } from '#/common-components/src/health-chat/navigate-to-health-chat';
import { NavService } from '#/navigation/src/nav-service';
import { keyValueStore } from '#/platform/src/key-value-store';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { inThisSession } from '#/utils/src/async/session-scope';
import { memberProvider } from '#/utils/src/members/member-provider';
import type { UrlHandler } from '../app-url-controller';
import { isUniversalLinkApplicable } from '../link-kinds';

const DISCLAIMER_SHOWN = 'isDisclaimerKnowledgeAgentShowed';

/** Opens the chat for health questions; the first time on a device, behind its disclaimer. */
export const knowledgeAgentPopupInHandler: UrlHandler = {
  isApplicable: (_, url) => url.pathname.includes('knowledge-agent-popup') && !isUniversalLinkApplicable(url),
  async apply(_, { query: { noCta, alwaysShowPopup } }) {
    const handleCtaPressed = (fromPopup: boolean) => (noCta ? NavService.back() : openKnowledgeChat(fromPopup));
    const isSameSession = inThisSession();
    const wasShown = (await keyValueStore.getItem(DISCLAIMER_SHOWN)) !== null;
    if (wasShown && !alwaysShowPopup) return isSameSession() && handleCtaPressed(false);

    // Links are read from the first moment, and most starts never need this text.
    const { DisclaimerKnowledgeAgentModal } = await import(
      '#/common-components/src/knowledge-agent/disclaimer-knowledge-agent-modal'
    );
    if (!isSameSession()) return;
    let isAnswered = false;
    NavService.navigate(Routes.PopupModal, {
      children: <DisclaimerKnowledgeAgentModal />,
      primaryButtonTitle: Container.getInstance(Ids.Content).getString('common.gotIt'),
      onPressPrimary() {
        if (!isAnswered) handleCtaPressed(true);
        isAnswered = true;
      },
      showClose: true,
    });
    await keyValueStore.setItem(DISCLAIMER_SHOWN, 'true');
  },
};

/** The chat takes the place of the popup, but of no other screen: in place of the tabs it would have no way back. */
function openKnowledgeChat(replacesPopup: boolean): void {
  const member_id = memberProvider.activeMember?.id;
  navigateToHealthChat(
    { initChatData: { type: 'knowledge', subject: 'intake', source: 'app', member_id } },
    true,
    replacesPopup,
  );
}
