import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { type IntentResult, IntentResultAction } from '#/wire/src/search';
import type { ChatProps } from './chat-route-params';
import { getInitChatData } from './get-init-chat-data';
import { navigateToHealthChat } from './navigate-to-health-chat';
import { visitMentalHealth } from './visit-mental-health';

/** Opens the chat that a result of the symptom search leads to. */
export function startChatFromPickerWithProps(
  selection: IntentResult,
  chatProps?: ChatProps,
  deferred = true,
  memberId?: string,
): void {
  const { userId } = Container.getInstance(Ids.UserProvider);
  if (shouldNavigateToPrimaryCareChat(selection)) {
    navigateToHealthChat({ chatId: getPrimaryCareChatIdFromSelection(selection), userId, ...chatProps }, false);
  } else if (shouldNavigateToBHChat(selection)) {
    navigateToBhChat(selection, userId, chatProps, memberId);
  } else {
    const initChatData = getInitChatData({ selection, userId, memberId });
    navigateToHealthChat({ initChatData, userId, ...chatProps }, deferred);
  }
}

/** Whether the result leads to a primary-care chat that the member has already. */
export function shouldNavigateToPrimaryCareChat(selection: IntentResult): boolean {
  return selection.action === IntentResultAction.PrimaryCare && Boolean(getPrimaryCareChatIdFromSelection(selection));
}

export function getPrimaryCareChatIdFromSelection({ extra }: IntentResult): string | undefined {
  return extra?.primary_care_chat_id;
}

export function shouldNavigateToBHChat({ action }: IntentResult): boolean {
  return action === IntentResultAction.BehavioralHealth;
}

export function navigateToBhChat(
  selection: IntentResult,
  userId: string | undefined,
  chatProps?: ChatProps,
  memberId?: string,
): void {
  void visitMentalHealth({ chatId: getBhChatIdFromSelection(selection), userId, ...chatProps }, memberId);
}

export function getBhChatIdFromSelection({ extra }: IntentResult): string | undefined {
  return extra?.bh_chat_id;
}
