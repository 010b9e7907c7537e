import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import type { Settlement } from '#/utils/src/async/settle-once';
import { TosPopup, type TosPopupProps } from './tos-popup';

interface Question extends Omit<TosPopupProps, 'onSubmit'> {
  /** Names the popup and the press of its button in analytics. */
  screenName: string;
  approveName: string;
  /** False where the caller goes on to a screen that takes the popup away. */
  closesOnAccept: boolean;
  /** A tap beside the popup refuses, as its cross does. */
  enableBackdropPress?: boolean;
}

/** Shows terms and gives whether the member accepted them. */
export async function askToAccept({
  screenName,
  approveName,
  closesOnAccept,
  enableBackdropPress = false,
  ...terms
}: Question): Promise<boolean> {
  const open = (answer: Settlement<boolean>) => {
    const onSubmit = () => {
      if (answer.isSettled()) return;
      void Container.getInstance(Ids.Analytics).trackButtonPress(approveName);
      answer.resolve(true);
      if (closesOnAccept) NavService.back();
    };
    NavService.navigate(Routes.GenericPopup, {
      enableBackdropPress,
      showClose: true,
      component: TosPopup,
      componentProps: { ...terms, onSubmit },
      closeDrawer: () => answer.resolve(false),
      analyticsScreenName: screenName,
    });
  };
  try {
    return await launchScreen(open, 'The terms were left');
  } catch {
    // Something else than the popup's own controls took it away.
    return false;
  }
}
