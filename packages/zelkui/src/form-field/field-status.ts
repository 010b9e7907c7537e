import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Color, type ColorName } from '../color';

export type FieldStatus = 'error' | 'success' | 'blank' | (string & {});

interface StatusLook {
  color: ColorName | undefined;
  icon: string | undefined;
  decorWidth: number;
}

/** What a field's status changes about its look. */
export function fieldStatus(status: FieldStatus | undefined, decorColor: ColorName | undefined): StatusLook {
  switch (status) {
    case 'error':
      return { color: Color.GeneralAlert, icon: undefined, decorWidth: 3 };
    case 'success':
      return { color: Color.GeneralGood, icon: 'inputV', decorWidth: 3 };
    case 'blank':
      return { color: decorColor, icon: 'chevronDown', decorWidth: 3 };
    default:
      return { color: decorColor, icon: undefined, decorWidth: status ? 3 : 0 };
  }
}

/** The star of a required field, in words. */
export function spokenLabel(label: string): string {
  return label.endsWith('*') ? label.replace('*', requiredMark()) : label;
}

export function requiredMark(): string {
  return `(${Container.getInstance(Ids.Content).getString('common.required', '')})`;
}
