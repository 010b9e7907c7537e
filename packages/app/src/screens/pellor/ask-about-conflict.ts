/*
 * Opens a popup with two ways on from an account conflict: log out, or let the caller start again.
 * It returns without waiting for the choice, which arrives later through the popup's callbacks.
 */
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { logOut } from '../../account/log-out';

/** The plan's account belongs to another user of the app: the member logs out to become that one, or takes another. */
export function askAboutConflict(onTryAgain: () => void): void {
  const content = Container.getInstance(Ids.Content);
  const analytics = Container.getInstance(Ids.Analytics);
  NavService.navigate(Routes.SmallPopupModal, {
    analyticsScreenName: ScreenViewTargets.TRV_CONFLICT,
    body: content.getLongString('pellor.login.on_conflict_text'),
    submitTitle: content.getString('pellor.login.on_conflict_button'),
    submitTestID: 'pellor.on_conflict_logout',
    cancelTitle: content.getString('common.tryagain', 'Try again'),
    cancelTestID: 'pellor.on_conflict_tryagain',
    showClose: true,
    onSubmit: () => {
      void analytics.trackButtonPress(ButtonPressTargets.TRV_CONFLICT_LOGOUT);
      void logOut();
    },
    // The popup's cancel button serves as the retry. The login screen passes its startAnew here,
    // so this choice loads the plan's page afresh under a new address.
    onCancel: () => {
      void analytics.trackButtonPress(ButtonPressTargets.TRV_CONFLICT_TRYAGAIN);
      onTryAgain();
    },
  });
}
