import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Routes } from '#/services/src/routes';
import type { PickerProps } from '../pickers/supported-pickers';
import { StatePicker, type StatePickerProps } from './state-picker';

/** The wheel as the picker screen draws it. */
export const RoutedStatePicker = mapNavigationToProps(Routes.PickerScreen, [
  'options',
  'selectedValue',
  'onItemApproved',
  'disabled',
  'isStatePickerForm',
])<StatePickerProps & PickerProps>(StatePicker);
