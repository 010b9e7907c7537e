import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { forChild } from '#/utils/src/members/for-child';
import type { AnswerRecord } from '../messages/answer-record';
import { isCaseClosed, isChatClosed } from './chat-errors';
import { wordsOf } from './outgoing';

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
