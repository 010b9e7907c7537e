import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { forChild } from '#/utils/src/members/for-child';
import { displayOf } from '../../chat-messages/answer/answer-converter';
import type { AnswerRecord } from '../messages/answer-record';
import { isCaseClosed, isChatClosed } from './chat-errors';
import { wordsOf } from './outgoing';

const MOST_QUOTED = 30;

/** A clinician has closed the case before the message arrived, or the service doesn't take it. Resolves once the member knows. */
export function tellNotSent(error: unknown, refused: AnswerRecord): Promise<void> {
  return launchScreen<void>(({ resolve }) => {
    NavService.navigate(Routes.PopupModal, {
      title: getTitle(),
      body: explain(error, wordsOf(refused) !== ''),
      showClose: false,
      enableBackdropPress: false,
      primaryButtonTitle: Container.getInstance(Ids.Content).getString('common.ok'),
      onPressPrimary: (close) => {
        close();
        resolve();
      },
      onDismiss: () => resolve(),
    });
  }, 'canceled popup').catch(() => {});
}

/** The same for somebody who has left the chat meanwhile, wherever they are. */
export async function tellNotSentElsewhere(error: unknown, chatId: string, hasWords: boolean): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  const { memberId } = Container.getInstance(Ids.HomeButtonsProvider).getVisitOfChat(chatId);
  const reason =
    hasWords && isCaseClosed(error) ? content.getString('message.not.sent.left') : explain(error, hasWords);
  await raiseAlert({
    title: getTitle(),
    message: [forChild(memberId), reason].filter(Boolean).join('\n\n'),
    options: [
      { text: content.getString('common.ok') },
      {
        text: content.getString('message.not.sent.open_chat'),
        onPress: () => NavService.navigate(Routes.AppChat, { chatId }),
      },
    ],
  });
}

let lastNotice: Promise<void> = Promise.resolve();

/** The interview goes on meanwhile, and its next question may be a popup. That would lie over the notice. */
export const untilOvertakenIsRead = () => lastNotice;

/**
 * Their questions had been answered on another phone before. Somebody who has left the chat meanwhile is told whose it is,
 * and led back to it.
 */
export function tellOvertaken(answers: AnswerRecord[], leftChatId: string | undefined): void {
  lastNotice = launchScreen<void>(() => openNotice(answers, leftChatId), 'closed').catch(() => {});
}

function openNotice(answers: AnswerRecord[], leftChatId: string | undefined): void {
  const content = Container.getInstance(Ids.Content);
  const answer = answers.length === 1 ? answers.map(quote)[0] : undefined;
  const patient = leftChatId && Container.getInstance(Ids.HomeButtonsProvider).getVisitOfChat(leftChatId).memberId;
  NavService.navigate(Routes.PopupModal, {
    title: content.getString('message.not.sent.overtaken.title', undefined, { answer }),
    body: [forChild(patient), content.getString('message.not.sent.overtaken.body')].filter(Boolean).join('\n\n'),
    bodyTextAlignment: 'center',
    primaryButtonTitle: content.getString('common.ok'),
    onPressPrimary: (close) => close(),
    ...(leftChatId && {
      secondaryButtonTitle: content.getString('message.not.sent.open_chat'),
      onPressSecondary: (close) => {
        close();
        NavService.navigate(Routes.AppChat, { chatId: leftChatId });
      },
    }),
  });
}

/** What was chosen, if it is short enough for a title. */
function quote(answer: AnswerRecord): string | undefined {
  const { type, data } = answer;
  const words = type === 'answer' && typeof data === 'object' && 'value' in data && displayOf({ ...answer, data });
  return words && words.length <= MOST_QUOTED ? words : undefined;
}

function explain(error: unknown, hasWords: boolean): string {
  const content = Container.getInstance(Ids.Content);
  if (isChatClosed(error) && !isCaseClosed(error)) return content.getString('message.not.sent.chat_closed', '');
  const reason = isCaseClosed(error)
    ? content.getString(
        'message.not.sent.error.body',
        'Your message was not sent as the doctor already closed this case. Please choose from the available options to continue.',
      )
    : content.getString('message.not.sent.refused');
  return [reason, hasWords && content.getString('message.not.sent.kept')].filter(Boolean).join(' ');
}

const getTitle = () => Container.getInstance(Ids.Content).getString('message.not.sent.error.title', 'MSG Not Sent');
