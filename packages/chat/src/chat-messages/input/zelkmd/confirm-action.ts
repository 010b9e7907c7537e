import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { type ActionPopup, ActionValueHandlerType, type FooterControl } from '#/wire/src/chat';

const CANCELED = 'canceled popup';

/** Tracks the press of a footer's action, and tells whether the member wants it to go out. */
export async function confirmAction({ action_payload, value_handler }: FooterControl): Promise<boolean> {
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.ASYNC_FOOTER_ACTION_BUTTON, {
    action: action_payload,
  });
  if (value_handler?.type !== ActionValueHandlerType.POPUP) return true;
  return launchPopup(value_handler.data ?? {}).then(
    () => true,
    () => false,
  );
}

/** The server words the cancel button as the one that goes on. Leaving by the back key never does. */
function launchPopup({ title, body, cancelButton, submitButton }: ActionPopup): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  return launchScreen<void>(({ resolve, reject }) => {
    const stop = () => reject(new Error(CANCELED));
    NavService.navigate(Routes.SmallPopupModal, {
      title: content.formatStringEx(title),
      body: content.formatStringEx(body),
      cancelTitle: content.formatStringEx(cancelButton),
      submitTitle: content.formatStringEx(submitButton),
      showClose: false,
      onCancel: () => resolve(),
      onSubmit: stop,
      onDismiss: stop,
    });
  }, CANCELED);
}
