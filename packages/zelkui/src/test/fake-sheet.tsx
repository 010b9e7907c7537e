import { type PropsWithChildren, type Ref, useImperativeHandle } from 'react';

interface SheetProps extends PropsWithChildren {
  ref?: Ref<{ close: () => void }>;
  onClose?: () => void;
}

interface Keyboard {
  /** The input that has it. Without one the sheet stays where it is when the keyboard comes up. */
  target?: number;
}

/** What the sheet knows of the keyboard. */
export const sheetKeyboard: { state: Keyboard } = { state: {} };

/** Stands in for the sheet library in tests, where nothing moves: a sheet that is asked to close is down at once. */
export function BottomSheet({ ref, onClose, children }: SheetProps) {
  useImperativeHandle(ref, () => ({ close: () => onClose?.() }));
  return children;
}

export const BottomSheetView = ({ children }: PropsWithChildren) => children;

export const useBottomSheetInternal = () => ({
  animatedKeyboardState: {
    set: (update: (state: Keyboard) => Keyboard) => {
      sheetKeyboard.state = update(sheetKeyboard.state);
    },
  },
});
