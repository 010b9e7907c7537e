import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

/** Asks whether to try again. The alert has to be answered. */
export function alertTryAgain(title: string, message: string): Promise<boolean> {
  const content = Container.getInstance(Ids.Content);
  return new Promise((resolve) => {
    alerts.alert(title, message, [
      { text: content.getString('common.tryagain', 'Try again'), onPress: () => resolve(true) },
      { text: content.getString('common.cancel', 'Cancel'), style: 'cancel', onPress: () => resolve(false) },
    ]);
  });
}
