import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';

/** The clinician has closed the case before the member's message arrived. */
export function tellCaseClosed(onSeen: () => void): void {
  const content = Container.getInstance(Ids.Content);
  NavService.navigate(Routes.PopupModal, {
    title: content.getString('message.not.sent.error.title', 'MSG Not Sent'),
    body: content.getString(
      'message.not.sent.error.body',
      'Your message was not sent as the doctor already closed this case. Please choose from the available options to continue.',
    ),
    showClose: false,
    enableBackdropPress: false,
    primaryButtonTitle: content.getString('common.ok'),
    onPressPrimary: (close) => {
      close();
      onSeen();
    },
    onDismiss: onSeen,
  });
}
