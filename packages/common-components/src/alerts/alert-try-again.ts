import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

/** For failures that only those who test the app are to see. Without an alert nothing is tried again. */
export function debugAlertTryAgain(title?: string, message?: string): Promise<boolean> | null {
  return Container.getInstance(Ids.Vezodadev).showAlerts ? alertTryAgain(title, message) : null;
}

/** Asks whether to try again. The alert has to be answered. Without words of its own it speaks of a lost connection. */
export function alertTryAgain(title?: string, message?: string): Promise<boolean> {
  const content = Container.getInstance(Ids.Content);
  const heading = title ?? content.getString('common.error.server.title', 'Something went wrong...');
  const body = message ?? content.getString('common.error.server.body');
  return new Promise((resolve) => {
    alerts.alert(heading, body, [
      { text: content.getString('common.tryagain', 'Try again'), onPress: () => resolve(true) },
      { text: content.getString('common.cancel', 'Cancel'), style: 'cancel', onPress: () => resolve(false) },
    ]);
  });
}
