import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import type { BottomSheetProps } from './bottom-sheet/bottom-sheet';
import type { DrawerParams } from './decorators/with-drawer';
import { GenericModal, type GenericModalProps } from './generic-modal/generic-modal';
import { GenericPopup, type GenericPopupParams } from './generic-popup/generic-popup';
import { lazyScreen } from './lazy-load-screen-proxy/lazy-screen';
import { PopupDrawer, type PopupDrawerProps } from './popup-drawer/popup-drawer';
import { PopupModal } from './popup-modal/popup-modal';
import type { PopupModalProps } from './popup-modal/popup-modal-props';
import { SmallPopupModal, type SmallPopupProps } from './small-popup-modal/small-popup-modal';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.PopupModal]: PopupModalProps;
    [Routes.SmallPopupModal]: SmallPopupProps;
    [Routes.PopupDrawer]: Omit<PopupDrawerProps, 'closeDrawer'> & DrawerParams;
    [Routes.GenericPopup]: GenericPopupParams;
    [Routes.GenericModal]: GenericModalProps;
    [Routes.BottomSheet]: BottomSheetProps;
  }
}

const ZelkBottomSheet = lazyScreen(async () => (await import('./bottom-sheet/bottom-sheet')).ZelkBottomSheet);

const metadata = { isTransparentModal: true };

/**
 * Frames that any part of the app fills and opens by route. They come with the app's own code and are not loaded when
 * first shown: in a browser, a popup that reports a lost connection could no longer be fetched. Only the sheet
 * waits for its first showing, as its library is large and it reports no failures.
 */
export const popupScreens: ScreenRegistration[] = [
  { name: Routes.PopupModal, component: PopupModal, metadata },
  { name: Routes.SmallPopupModal, component: SmallPopupModal, metadata },
  { name: Routes.PopupDrawer, component: PopupDrawer, metadata },
  { name: Routes.GenericPopup, component: GenericPopup, metadata },
  { name: Routes.GenericModal, component: GenericModal, metadata },
  { name: Routes.BottomSheet, component: ZelkBottomSheet, metadata },
];
