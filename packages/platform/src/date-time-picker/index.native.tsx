import NativePicker from '@react-native-community/datetimepicker';
import type { DateTimePickerProps } from './types';

/** iOS: wheels that stay in the page. */
export function DateTimePicker({ display = 'spinner', onChange, ...props }: DateTimePickerProps) {
  return <NativePicker {...props} display={display} themeVariant="light" onValueChange={(_, date) => onChange(date)} />;
}
