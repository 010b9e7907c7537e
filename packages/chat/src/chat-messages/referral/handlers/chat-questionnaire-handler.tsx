import { NavigationRouteContext } from '@react-navigation/core';
import { useContext } from 'react';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ChatType, type NewCase } from '#/wire/src/chat';
import { ReferralWidgetActionTypes } from '#/wire/src/messages/referral';
import { ChatView } from '../../../chat-infra/chat-view';
import { handlerFor } from './referral-handler';

/** The questions are a chat of their own, in a sheet over the one that asked for them. */
export const chatQuestionnaireHandler = handlerFor(ReferralWidgetActionTypes.chatQuestionnaire, (context) => {
  const { chatId, messageId, action, title, onUnmount } = context;
  const initChatData: NewCase = {
    type: ChatType.MedicalQuestionnaire,
    parent_chat_id: chatId,
    message_id: messageId,
    questionnaire_id: action.questionnaire_id,
    questionnaire_id_v2: action.questionnaire_id_v2,
  };
  NavService.directNavigate(Routes.BottomSheet, {
    children: <QuestionnaireChat initChatData={initChatData} />,
    title,
    snapPoints: ['90%'],
    onUnmount,
    analyticsParams: { chatId },
    // Gives the sheet its cross. It leaves by itself.
    handleClose: () => {},
  });
});

function QuestionnaireChat({ initChatData }: { initChatData: NewCase }) {
  return (
    <ChatView
      screenKey={useContext(NavigationRouteContext)?.key ?? ''}
      userId={Container.getInstance(Ids.UserProvider).userId ?? ''}
      initChatData={initChatData}
      forceInsetTop={false}
      topMargin={false}
    />
  );
}
