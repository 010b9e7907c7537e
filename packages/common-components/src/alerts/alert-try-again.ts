import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

/** Asks whether to try again. The alert has to be answered. */
export function alertTryAgain(title: string, message: string): Promise<boolean> {
  const content = Container.getInstance(Ids.Content);
  return new Promise((resolve) => {
    alerts.alert(title, message, [
      { text: content.getString('common.tryagain', 'Try again'), onPress: () => resolve(true) },
      { text: content.getString('common.cancel', 'Cancel'), onPress: () => resolve(false) },
    ]);
  });
}

/** The same in builds that show alerts to testers; null in all others, which counts as a refusal. */
export function debugAlertTryAgain(title: string, message: string): Promise<boolean> | null {
  return Container.getInstance(Ids.Vezodadev).showAlerts ? alertTryAgain(title, message) : null;
}
