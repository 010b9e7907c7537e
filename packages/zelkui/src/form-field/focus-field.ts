import { AccessibilityInfo, type ScrollView, type View } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import type { FieldInput } from './field-look';

declare module 'react-native' {
  interface ScrollView {
    /** The column that scrolls. Its declaration is missing. */
    getInnerViewRef(): View | null;
  }
}

/** Scrolls to a field. A list or a date has no input, and opens no keyboard: screen readers alone go there. */
export function focusField(field: View, input: FieldInput | null, page: ScrollView | null | undefined): void {
  const column = page?.getInnerViewRef();
  if (column) {
    field.measureLayout(column, (_x, top) => page?.scrollTo({ y: Math.max(0, top - Spacing.underHeader) }));
  }
  if (input) input.focus();
  else AccessibilityInfo.sendAccessibilityEvent(field, 'focus');
}
