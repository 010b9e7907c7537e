import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect } from 'react';
import { useEvent } from '../effect-event/use-event';
import type { DateTimePickerProps } from './types';

/** A dialog that opens when this is first drawn; a choice or a new value doesn't open it again. */
export function DateTimePicker({ mode, display: _, onChange, ...props }: DateTimePickerProps) {
  const open = useEvent(() => {
    DateTimePickerAndroid.open({ ...props, mode, is24Hour: true, onValueChange: (_, date) => onChange(date) });
  });
  const close = useEvent(() => DateTimePickerAndroid.dismiss(mode));
  useEffect(() => {
    open();
    return () => void close();
  }, []);
  return null;
}
