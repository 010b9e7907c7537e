import type { Routes } from '#/services/src/routes';
import type { GenericSearchParams } from './generic-search/generic-search-params';
import type { SearchDialogParams } from './search-dialogs/search-dialog-params';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.SearchDialogs]: SearchDialogParams;
    [Routes.GenericSearch]: GenericSearchParams;
  }
}
