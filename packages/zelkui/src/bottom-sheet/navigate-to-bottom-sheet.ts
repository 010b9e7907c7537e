import type { ReactNode } from 'react';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';

/** Shows the content in a sheet with a cross, as high as the content unless `snapPoints` says otherwise. */
export function navigateToBottomSheet(
  title: string | undefined,
  children: ReactNode,
  snapPoints?: string[],
  analyticsScreenName?: string,
): void {
  NavService.navigate(Routes.BottomSheet, {
    ...{ title, children, snapPoints, analyticsScreenName },
    useChildrenHeight: !snapPoints,
    // The sheet leaves by itself; with this it has its cross.
    handleClose: () => {},
  });
}
