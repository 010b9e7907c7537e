import { NavService } from '#/navigation/src/nav-service';
import { showUntilDone } from '#/navigation/src/show-until-done';
import { device } from '#/platform/src/device';
import { keyValueStore } from '#/platform/src/key-value-store';
import { pushNotifications } from '#/platform/src/push-notifications';
import { Container } from '#/services/src/container';
import { EventTemplateNames } from '#/services/src/enumerations/event-template-names';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { getEditionRules } from '#/utils/src/editions/edition-rules';
import type { Lifecycle } from '../../lifecycle';

/** "granted" or "denied"; absent until the popup was answered on this device. */
const DID_ACCEPT_NOTIFICATIONS = 'DID_ACCEPT_NOTIFICATIONS';
const MODAL_NAME = 'push_opt_in';

/** Takes back the notifications that wait for the morning, and asks for the permission where the edition does so. */
export async function handleNotifications(phase: Lifecycle): Promise<void> {
  await pushNotifications.cancelAllLocalNotifications();
  if ((await shouldAsk()) && phase.isLive) await askForPermission();
}

/** On an iPhone also after a permission that was given has been taken away. */
async function shouldAsk(): Promise<boolean> {
  if (device.os === 'android' || !getEditionRules().asksForNotifications) return false;
  if ((await pushNotifications.checkPermission()) === 'granted') return false;
  const answer = await keyValueStore.getItem(DID_ACCEPT_NOTIFICATIONS);
  return !answer || (answer === 'granted' && device.os === 'ios');
}

/** A popup that something else takes away is no answer, and comes again at the next start. */
async function askForPermission(): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  const analytics = Container.getInstance(Ids.Analytics);
  void analytics.track(EventTemplateNames.MODAL_VIEWED, { modalName: MODAL_NAME, ctaText: 'enable_notifications' });
  const answer = await showUntilDone<'enable_notifications' | 'skip_for_now'>(({ onDone }) =>
    NavService.navigate(Routes.PopupModal, {
      body: content.getLongString('notifications.popup.message'),
      primaryButtonTitle: content.getString('notifications.popup.accept'),
      onPressPrimary: () => onDone('enable_notifications'),
      secondaryButtonTitle: content.getString('notifications.popup.decline'),
      onPressSecondary: () => onDone('skip_for_now'),
      bodyTextAlignment: 'center',
      showClose: false,
      enableBackdropPress: false,
    }),
  );
  if (!answer) return;
  answer.leave();
  void analytics.track(EventTemplateNames.MODAL_CTA_CLICKED, { modalName: MODAL_NAME, ctaText: answer.result });
  const isGranted =
    answer.result === 'enable_notifications' && (await pushNotifications.requestPermission()) === 'granted';
  await keyValueStore.setItem(DID_ACCEPT_NOTIFICATIONS, isGranted ? 'granted' : 'denied');
}
