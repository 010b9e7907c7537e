import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ActionValueHandlerType, type FooterControl } from '#/wire/src/chat';
import { launchScheduler } from '../../../utils/launch-scheduler';
import { launchWizard } from '../../../utils/question/launch-wizard';

const CANCELED = 'canceled popup';

interface Press {
  chatId: string | undefined;
  /** The chat's patient. */
  memberId: string | undefined;
  triageButton: Partial<Pick<FooterControl, 'text' | 'value_handler'>>;
  showActivity?: () => void;
  hideActivity?: () => void;
}

/** What has to happen before a button's action is sent. Rejects when the member backs out of it. */
export async function handleTriageButtonValueHandler({ triageButton, ...chat }: Press): Promise<void> {
  const { text, value_handler: handler } = triageButton;
  const { chatId } = chat;
  if (!(await Container.getInstance(Ids.Authentication).keepGuestData())) throw new Error(CANCELED);
  if (!chatId || !handler) return;
  switch (handler.type) {
    case ActionValueHandlerType.CANCEL_APPOINTMENT:
      return lunchCancelScheduledVisit();
    case ActionValueHandlerType.SCHEDULER: {
      const target = ButtonPressTargets.PC_SCHEDULER_LIVE_VIST;
      void Container.getInstance(Ids.Analytics).trackButtonPress(target, { ctaText: text?.value });
      await launchScheduler(handler.data?.chat_id ?? chatId);
      return;
    }
    case ActionValueHandlerType.PASS_THROUGH_DIALOG:
      await launchWizard(handler.data ?? '', { ...chat, metadata: handler.metadata });
      return;
    case ActionValueHandlerType.REQUEST_APP_REVIEW:
      return Container.getInstance(Ids.HomeButtonsProvider).requestRateApp(handler.type);
  }
}

function lunchCancelScheduledVisit(): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  return launchScreen<void>(({ resolve, reject }) => {
    NavService.navigate(Routes.SmallPopupModal, {
      title: content.getString('scheduler.cancel.live.visit.popup.title', 'Cancel scheduled visit?'),
      body: content.getString(
        'scheduler.cancel.live.visit.popup.body',
        'By starting a visit now you’ll be canceling your scheduled visit.',
      ),
      cancelTitle: content.getString('scheduler.cancel.live.visit.popup.cancel.button', 'Keep my scheduled time'),
      submitTitle: content.getString('scheduler.cancel.live.visit.popup.submit.button', 'Yes, start my visit now'),
      onCancel: () => reject(new Error(CANCELED)),
      onSubmit: () => resolve(),
    });
  }, CANCELED);
}
