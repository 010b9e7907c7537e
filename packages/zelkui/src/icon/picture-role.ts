import type { AccessibilityProps } from 'react-native';

/** Phones say a picture's label whatever its role is. */
export function pictureRole({ role }: AccessibilityProps): AccessibilityProps['role'] {
  return role;
}
