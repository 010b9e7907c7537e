import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';

/** The care team has planned a follow-up, so the member is asked first. */
export function confirmFollowUp(change: 'reschedule' | 'cancel', onConfirm: () => unknown): void {
  const content = Container.getInstance(Ids.Content);
  const text = (part: string) => content.getString(`scheduler.v2.follow-up.${change}.modal.${part}`);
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
