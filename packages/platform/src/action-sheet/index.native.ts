// biome-ignore lint/correctness/useReactNativePlatformComponents: only iPhones are asked for one
import { ActionSheetIOS } from 'react-native';
import type { ActionSheet } from './types';

export const actionSheet: ActionSheet = {
  show: (options, cancelIndex, onChoose) =>
    ActionSheetIOS.showActionSheetWithOptions({ options, cancelButtonIndex: cancelIndex }, onChoose),
};
