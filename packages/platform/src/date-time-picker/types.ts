export interface DateTimePickerProps {
  value: Date;
  mode: 'date' | 'time';
  minimumDate?: Date;
  maximumDate?: Date;
  onChange: (value: Date) => void;
  /** Android shows a dialog, which closes without a choice. */
  onDismiss?: () => void;
  testID?: string;
}
