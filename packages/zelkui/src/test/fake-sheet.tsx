import { type PropsWithChildren, type Ref, useImperativeHandle } from 'react';

interface SheetProps extends PropsWithChildren {
  ref?: Ref<{ close: () => void }>;
  onClose?: () => void;
}

/** Stands in for the sheet library in tests, where nothing moves: a sheet that is asked to close is down at once. */
export function BottomSheet({ ref, onClose, children }: SheetProps) {
  useImperativeHandle(ref, () => ({ close: () => onClose?.() }));
  return children;
}

export const BottomSheetView = ({ children }: PropsWithChildren) => children;
