import { observer } from 'mobx-react-lite';
import { Animated } from 'react-native';
import { YesPopup } from '#/chat/src/chat-messages/question/yes-no-popup';
import { ChatAvatar, DoctorAvatar } from '#/common-components/src/avatars/avatars';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { forChild } from '#/utils/src/members/for-child';
import { VisitIntakeListItem } from '#/zelkui/src/visit-intake-list-item/visit-intake-list-item';
import type { ListedChat } from '../../store/chats/listed-chat';
import { onSelectChat } from '../select-chat';
import { deleteButton, type RemoveChat, useRowRemoval } from '../use-removal';
import { inOneLine } from '../visit-chat';
import { getDescription, getIsSwipeable } from './row-rules';
import { StandardRow } from './standard-row';

interface ChatListItemProps {
  chat: ListedChat;
  /** Worked out by the list at every redraw, because it changes with the time of day. */
  dateText: string | undefined;
  hasVisitLayout: boolean;
  /** Counts in the visit layout only. */
  canDeleteVisits: boolean;
  isOpen: boolean;
  onSwipeItem: (chatId: string) => void;
  onRemove: RemoveChat;
}

/** A chat's row in the older tab, in the standard layout or in that of the visits. */
export const ChatListItem = observer(function ChatListItem(props: ChatListItemProps) {
  const { chat, dateText, hasVisitLayout, canDeleteVisits, isOpen, onSwipeItem, onRemove } = props;
  const { _id: chatId, type, visitId, condition, unreadCount, current_doctor: doctor } = chat;
  const title = titleOf(chat);
  const patient = forChild(chat.memberId);
  const { opacity, remove } = useRowRemoval(chatId, onRemove);

  const row = {
    title,
    isOpen,
    isSwipeable: getIsSwipeable(type, canDeleteVisits || !hasVisitLayout),
    rightButtons: deleteButton(title, chat.shared_to_doctor ? raisePopup : remove),
    onSwipe: () => onSwipeItem(chatId),
    onPress: () => onSelectChat({ type, chatId, visitId, condition, unreadCount }),
  };
  return (
    <Animated.View style={{ opacity }}>
      {hasVisitLayout ? (
        <VisitIntakeListItem
          {...row}
          description={inOneLine(patient, type !== 'care_team' && getDescription(doctor))}
          renderIcon={() => (doctor?.pic ? <DoctorAvatar uri={doctor.pic} /> : <ChatAvatar />)}
          timestamp={dateText}
          showBadge={chat.chatListItemData?.show_badge}
        />
      ) : (
        <StandardRow {...row} description={patient} chat={chat} dateText={dateText} />
      )}
    </Animated.View>
  );
});

/** The store's list names only the health chats; a visit or the care team's chat goes by the backend's title. */
function titleOf({ type, title, givenTitle }: ListedChat): string {
  return (
    (type !== 'intake' && title) ||
    givenTitle ||
    Container.getInstance(Ids.Content).getString('visit.intake.chats.tab.title.placeholder', 'Visit')
  );
}

/** A chat that a clinician has seen belongs to the medical record. */
function raisePopup(): void {
  const content = Container.getInstance(Ids.Content);
  const popup = {
    component: YesPopup,
    componentProps: {
      title: content.getString('plexa.delete.popup.title'),
      body: content.getString('plexa.delete.popup.body'),
      button: content.getString('common.ok'),
    },
    showClose: true,
    enableBackdropPress: true,
  };
  // By its key two quick presses open one.
  NavService.navigate(Routes.GenericPopup, popup, 'chat_not_deletable');
}
