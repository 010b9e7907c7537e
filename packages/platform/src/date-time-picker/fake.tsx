import { Text } from 'react-native';
import type { DateTimePickerProps } from './types';

export const fakeDateTimePicker = {
  /** Properties of the picker that was drawn last: choose with `shown?.onChange(date)`. */
  shown: undefined as DateTimePickerProps | undefined,
};

export function DateTimePicker(props: DateTimePickerProps) {
  fakeDateTimePicker.shown = props;
  return <Text testID={props.testID}>{props.value.toISOString()}</Text>;
}
