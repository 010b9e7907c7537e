import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { displayVisitTime } from '#/utils/src/dates/display-date';

/** Whoever gives up a visit learns that it is done, and which visit it was. */
export function tellVisitIsCancelled(start: Date | undefined): void {
  const content = Container.getInstance(Ids.Content);
  const time = start && displayVisitTime(start);
  NavService.navigate(Routes.SmallPopupModal, {
    title: content.getString('visit.cancelled.popup.title'),
    body: time && content.getString('visit.cancelled.popup.body', undefined, { time }),
    submitTitle: content.getString('common.okay', 'Okay'),
    onSubmit() {},
    onDismiss() {},
  });
}
