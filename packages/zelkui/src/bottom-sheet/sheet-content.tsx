import { useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { View, type ViewProps } from 'react-native';

/** A sheet moves with the keyboard only for inputs that report to it. Here all those inside do, whoever draws them. */
export function SheetContent(props: ViewProps) {
  const { animatedKeyboardState } = useBottomSheetInternal();
  const report = (target: number | undefined) => animatedKeyboardState.set((state) => ({ ...state, target }));
  return (
    <View
      testID="sheet_content"
      onFocus={({ nativeEvent }) => report(nativeEvent.target)}
      onBlur={() => report(undefined)}
      {...props}
    />
  );
}
