import { createRef, type ReactNode } from 'react';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import type { BottomSheetType } from '#/zelkui/src/bottom-sheet/bottom-sheet';

/** A sheet as high as its content, which draws its own header and gets the function that lowers the sheet. */
export function openFooterSheet(analyticsScreenName: string, draw: (handleClose: () => void) => ReactNode): void {
  const bottomSheetRef = createRef<BottomSheetType>();
  NavService.navigate(Routes.BottomSheet, {
    children: draw(() => bottomSheetRef.current?.close()),
    analyticsScreenName,
    useChildrenHeight: true,
    bottomSheetRef,
  });
}
