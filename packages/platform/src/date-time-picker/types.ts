export interface DateTimePickerProps {
  value: Date;
  mode: 'date' | 'time';
  /** On iOS alone. */
  display?: 'spinner' | 'compact' | 'inline';
  minimumDate?: Date;
  maximumDate?: Date;
  onChange: (value: Date) => void;
  /** Android shows a dialog, which closes without a choice. */
  onDismiss?: () => void;
  /** Names a browser's input; the phones' pickers name their own wheels. */
  accessibilityLabel?: string;
  testID?: string;
}
