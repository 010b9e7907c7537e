import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Routes } from '#/services/src/routes';
import { WheelPicker } from '#/zelkui/src/wheel-picker/wheel-picker';
import type { WheelData, WheelPickerState, WheelValue } from '#/zelkui/src/wheel-picker/wheel-selection';
import type { PickerProps } from './supported-pickers';

export interface SelectPickerParams {
  firstWheelData?: WheelData;
  /** The value that the wheel starts on. */
  first?: WheelValue;
  firstWheelOverrideFontSize?: number;
}

interface SelectWheelProps extends SelectPickerParams, PickerProps {
  onItemApproved?: (choice: WheelPickerState) => void;
}

function SelectWheel({ firstWheelData = [], onItemApproved, closeDrawer, ...wheel }: SelectWheelProps) {
  return (
    <WheelPicker
      {...wheel}
      firstWheelData={firstWheelData}
      onItemApproved={(choice) => {
        onItemApproved?.(choice);
        closeDrawer();
      }}
    />
  );
}

/** One row of the opener's list. */
export const SelectPicker = mapNavigationToProps(Routes.PickerScreen, [
  'firstWheelData',
  'first',
  'firstWheelOverrideFontSize',
  'onItemApproved',
])(SelectWheel);
