import type { ScreenComponent, ScreenMetadata } from '#/navigation/src/screen-entry';
import { Routes } from '#/services/src/routes';
import { ZelkBottomSheet } from './bottom-sheet/bottom-sheet';
import { GenericModal } from './generic-modal/generic-modal';
import { GenericPopup } from './generic-popup/generic-popup';
import { PopupDrawer } from './popup-drawer/popup-drawer';
import { PopupModal } from './popup-modal/popup-modal';
import { SmallPopupModal } from './small-popup-modal/small-popup-modal';

interface PopupScreen {
  name: string;
  component: ScreenComponent;
  metadata: ScreenMetadata;
}

const metadata = { isTransparentModal: true };

/** The kit's own screens of the root stack, for tests and the gallery. The app loads each when it is first shown. */
export const popupScreens: PopupScreen[] = [
  { name: Routes.PopupModal, component: PopupModal, metadata },
  { name: Routes.SmallPopupModal, component: SmallPopupModal, metadata },
  { name: Routes.PopupDrawer, component: PopupDrawer, metadata },
  { name: Routes.GenericPopup, component: GenericPopup, metadata },
  { name: Routes.GenericModal, component: GenericModal, metadata },
  { name: Routes.BottomSheet, component: ZelkBottomSheet, metadata },
];
