export interface DateInputProps {
  value?: Date;
  /** Gets no date when the input is emptied, which only a browser allows. */
  onChange: (date: Date | undefined) => void;
  accessibilityLabel: string;
  /** Where a phone's picker opens while there is no value. */
  suggestedDate: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  testID?: string;
}
