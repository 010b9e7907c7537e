import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';

/** A visit isn't given up by one tap. A follow-up isn't even moved by one: the care team has planned it. */
export function confirmChange(
  change: 'cancel' | `follow-up.${'reschedule' | 'cancel'}`,
  onConfirm: () => unknown,
): void {
  const content = Container.getInstance(Ids.Content);
  const text = (part: 'title' | 'body' | 'cta' | 'close') => content.getString(`scheduler.v2.${change}.modal.${part}`);
  NavService.navigate(Routes.PopupModal, {
    title: text('title'),
    body: text('body'),
    primaryButtonTitle: text('cta'),
    onPressPrimary(close) {
      close();
      onConfirm();
    },
    secondaryButtonTitle: text('close'),
    onPressSecondary: (close) => close(),
  });
}
