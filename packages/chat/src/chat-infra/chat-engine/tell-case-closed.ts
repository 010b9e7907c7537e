import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { forChild } from '#/utils/src/members/for-child';
import type { AnswerRecord } from '../messages/answer-record';
import { wordsOf } from './outgoing';

/** The clinician has closed the case before the member's message arrived. Resolves once the member knows. */
export function tellCaseClosed(refused: AnswerRecord): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  const body = content.getString(
    'message.not.sent.error.body',
    'Your message was not sent as the doctor already closed this case. Please choose from the available options to continue.',
  );
  return launchScreen<void>(({ resolve }) => {
    NavService.navigate(Routes.PopupModal, {
      title: getTitle(),
      body: wordsOf(refused) ? `${body} ${content.getString('message.not.sent.kept')}` : body,
      showClose: false,
      enableBackdropPress: false,
      primaryButtonTitle: content.getString('common.ok'),
      onPressPrimary: (close) => {
        close();
        resolve();
      },
      onDismiss: () => resolve(),
    });
  }, 'canceled popup').catch(() => {});
}

/** The same for somebody who has left the chat meanwhile, wherever they are. */
export async function tellCaseClosedElsewhere(chatId: string): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  const { memberId } = Container.getInstance(Ids.HomeButtonsProvider).getVisitOfChat(chatId);
  await raiseAlert({
    title: getTitle(),
    message: [forChild(memberId), content.getString('message.not.sent.left')].filter(Boolean).join('\n\n'),
    options: [
      { text: content.getString('common.ok') },
      {
        text: content.getString('message.not.sent.open_chat'),
        onPress: () => NavService.navigate(Routes.AppChat, { chatId }),
      },
    ],
  });
}

const getTitle = () => Container.getInstance(Ids.Content).getString('message.not.sent.error.title', 'MSG Not Sent');
