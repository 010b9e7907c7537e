import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { signUp } from '../services/home/home-actions';
import { getState } from '../store/store-holder';
import { hasAccount } from '../store/user/user-selectors';

/** Another language restarts the app, and a restart logs a guest out for good. A member goes on at once. */
export function warnGuestOfRestart(chooseLanguage: () => void): void {
  if (hasAccount(getState())) {
    chooseLanguage();
    return;
  }
  const content = Container.getInstance(Ids.Content);
  const afterClosing = (goOn: () => void) => (close: () => void) => {
    close();
    goOn();
  };
  NavService.navigate(Routes.PopupModal, {
    title: content.getString('auth.logout.popup.title'),
    body: content.getString('language.change.guest.body'),
    primaryButtonTitle: content.getString('auth.logout.popup.createMyAccount'),
    onPressPrimary: afterClosing(signUp),
    secondaryButtonTitle: content.getString('language.change.guest.continue'),
    onPressSecondary: afterClosing(chooseLanguage),
    showClose: true,
  });
}
