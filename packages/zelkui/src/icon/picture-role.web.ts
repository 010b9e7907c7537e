import type { AccessibilityProps } from 'react-native';

/** Browsers ignore the label of an element without a role, so a labelled picture is an image. */
export function pictureRole({ role, accessibilityRole, accessibilityLabel }: AccessibilityProps) {
  const hasRole = (role ?? accessibilityRole ?? 'none') !== 'none';
  return accessibilityLabel && !hasRole ? 'img' : role;
}
