import { WheelPicker } from '#/zelkui/src/wheel-picker/wheel-picker';
import { toAttributeValues } from './attribute-answer';
import type { AttributeAreaProps } from './attribute-area-props';

/** One step of a long scale, such as a duration or a height. */
export function WheelAttribute({ options, valueList, prompt, lastButton, onValues }: AttributeAreaProps) {
  return (
    <WheelPicker
      firstWheelData={valueList.map(({ shortCode, displayValue }) => ({ value: shortCode, label: displayValue }))}
      wheelAccessibilityLabel={prompt}
      buttonTitle={lastButton?.done}
      onItemApproved={({ first }) => onValues(toAttributeValues(options, [first]))}
    />
  );
}
