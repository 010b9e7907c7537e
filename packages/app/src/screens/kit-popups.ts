/*
 * Pairs the routes of the popup, modal and bottom sheet frames with components that are imported
 * on demand. The resulting list holds plain `AppScreen` entries, ready to be registered in the
 * root stack.
 */
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { AppScreen } from './app-screen';

/**
 * The import sits inside the function, so loading the list of screens doesn't load the frame's
 * module. The function hands over the component itself, not the module around it.
 */
const PopupDrawer = lazyScreen(async () => (await import('#/zelkui/src/popup-drawer/popup-drawer')).PopupDrawer);
const PopupModal = lazyScreen(async () => (await import('#/zelkui/src/popup-modal/popup-modal')).PopupModal);
const GenericPopup = lazyScreen(async () => (await import('#/zelkui/src/generic-popup/generic-popup')).GenericPopup);
const GenericModal = lazyScreen(async () => (await import('#/zelkui/src/generic-modal/generic-modal')).GenericModal);
const SmallPopupModal = lazyScreen(
  async () => (await import('#/zelkui/src/small-popup-modal/small-popup-modal')).SmallPopupModal,
);
const BottomSheet = lazyScreen(async () => (await import('#/zelkui/src/bottom-sheet/bottom-sheet')).ZelkBottomSheet);

/**
 * One object shared by the six entries: an option added here applies to each of them.
 */
const metadata = { isTransparentModal: true };

/** Frames that any part of the app fills and opens by route. */
export const kitPopups: AppScreen[] = [
  { name: Routes.PopupDrawer, component: PopupDrawer, metadata },
  { name: Routes.PopupModal, component: PopupModal, metadata },
  { name: Routes.GenericPopup, component: GenericPopup, metadata },
  { name: Routes.GenericModal, component: GenericModal, metadata },
  { name: Routes.SmallPopupModal, component: SmallPopupModal, metadata },
  { name: Routes.BottomSheet, component: BottomSheet, metadata },
];
