import { WheelPicker } from '#/zelkui/src/wheel-picker/wheel-picker';

interface HeightPickerProps {
  /** Both are empty while there is no height. */
  feet: string;
  inches: string;
  disabled?: boolean;
  onItemApproved: (height: { feet: number; inches: number }) => void;
}

const wheel = (length: number, unit: string) =>
  Array.from({ length }, (_, value) => ({ value, label: `${value} ${unit}` }));

const FEET = wheel(9, 'ft');
const INCHES = wheel(12, 'in');

/** A height in feet and inches. Without one the wheels start at that of an average adult. */
export function HeightPicker({ feet, inches, disabled, onItemApproved }: HeightPickerProps) {
  return (
    <WheelPicker
      firstWheelData={FEET}
      secondWheelData={INCHES}
      first={feet || 5}
      second={inches || 6}
      disabled={disabled}
      onItemApproved={({ first, second }) => onItemApproved({ feet: Number(first), inches: Number(second) })}
    />
  );
}
