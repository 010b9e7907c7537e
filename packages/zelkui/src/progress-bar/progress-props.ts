import type { AccessibilityProps } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

/** What a screen reader says of a bar whose `progress` runs from 0 to 1. */
export function progressProps(progress: number): AccessibilityProps {
  const percent = Math.round(progress * 100);
  return {
    accessibilityRole: 'progressbar',
    accessibilityLabel: Container.getInstance(Ids.Content).getString('common.progress', undefined, { percent }),
    'aria-valuemin': 0,
    'aria-valuemax': 100,
    'aria-valuenow': percent,
  };
}
