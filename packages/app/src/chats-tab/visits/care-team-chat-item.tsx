import { View } from 'react-native';
import { CareTeamAvatar } from '#/common-components/src/avatars/avatars';
import { newCareTeamChat } from '#/common-components/src/health-chat/care-team-chat';
import { navigateToHealthChat } from '#/common-components/src/health-chat/navigate-to-health-chat';
import { topScreen } from '#/navigation/src/launch-screen';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { VisitIntakeListItem } from '#/zelkui/src/visit-intake-list-item/visit-intake-list-item';
import type { VisitChat } from '../visit-chat';

export const CARE_TEAM = 'care_team';

/** Always there: a member who has no chat with the care team yet starts one here. */
export function CareTeamChatItem({ chat }: { chat: VisitChat | undefined }) {
  const content = Container.getInstance(Ids.Content);
  return (
    <View style={{ borderRadius: 8, overflow: 'hidden' }}>
      <VisitIntakeListItem
        testID="message-concierge-button"
        title={chat?.title || content.getString('visit.intake.chats.tab.care.team.title', 'Message Care Team')}
        renderIcon={() => <CareTeamAvatar />}
        showBadge={chat?.chatListItemData?.show_badge}
        onPress={() => openCareTeamChat(chat)}
      />
    </View>
  );
}

function openCareTeamChat(chat: VisitChat | undefined): void {
  // The second press of a double tap would start a second chat.
  if (topScreen()?.name === Routes.AppChat) return;
  const chatId = chat?._id;
  const analytics = Container.getInstance(Ids.Analytics);
  analytics.createExtraDataProperty(chatId ?? '', CARE_TEAM);
  void analytics.trackButtonPress(ButtonPressTargets.SELECT_CHAT, {
    caseId: chat?.chief_case_id,
    sfCaseId: chat?.sf_case_id,
    chatId,
    extraParameterName: 'selected_chat',
    extraParameterValue: chat?.type,
  });
  navigateToHealthChat({ chatType: CARE_TEAM, ...(chatId ? { chatId } : { initChatData: newCareTeamChat() }) }, false);
}
