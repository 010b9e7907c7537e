import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

export function alertNotSaved(): void {
  const content = Container.getInstance(Ids.Content);
  void raiseAlert({
    title: content.getString('settings.not_saved.title'),
    message: content.getString('settings.not_saved.body'),
  });
}
