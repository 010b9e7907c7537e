import NativePicker from '@react-native-community/datetimepicker';
import type { DateTimePickerProps } from './types';

/** iOS: wheels that stay in the page. */
export function DateTimePicker({ onChange, ...props }: DateTimePickerProps) {
  return <NativePicker {...props} display="spinner" themeVariant="light" onValueChange={(_, date) => onChange(date)} />;
}
