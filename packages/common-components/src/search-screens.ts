import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { AlphabetizedListProps } from './alphabetized-list/alphabetized-list';
import type { GenericSearchParams } from './generic-search/generic-search-params';
import type { SearchDialogParams } from './search-dialogs/search-dialog-params';
import type { BottomModalProps } from './selection-modals/bottom-modal';
import type { MultiselectModalParams } from './selection-modals/multiselect-modal';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.SearchDialogs]: SearchDialogParams;
    [Routes.GenericSearch]: GenericSearchParams;
    [Routes.AlphabetizedList]: AlphabetizedListProps & { forceUseDataLetters?: boolean; query?: string };
    [Routes.BottomModal]: BottomModalProps;
    [Routes.MultiselectModal]: MultiselectModalParams;
  }
}

const SearchDialogs = lazyScreen(async () => (await import('./search-dialogs/search-dialogs')).SearchDialogs);
const GenericSearch = lazyScreen(async () => (await import('./generic-search/generic-search')).GenericSearch);
const AlphabetizedList = lazyScreen(
  async () => (await import('./alphabetized-list/alphabetized-list')).AlphabetizedList,
);
const BottomModal = lazyScreen(async () => (await import('./selection-modals/bottom-modal')).BottomModal);
const MultiselectModal = lazyScreen(
  async () => (await import('./selection-modals/multiselect-modal')).MultiselectModal,
);

/** The screens on which something is searched for or picked from a list. */
export const searchScreens: ScreenRegistration[] = [
  { name: Routes.SearchDialogs, component: SearchDialogs },
  { name: Routes.GenericSearch, component: GenericSearch },
  { name: Routes.AlphabetizedList, component: AlphabetizedList },
  { name: Routes.BottomModal, component: BottomModal, metadata: { isTransparentModal: true } },
  { name: Routes.MultiselectModal, component: MultiselectModal },
];
