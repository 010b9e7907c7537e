import type { AccessibilityProps } from 'react-native';

/** Browsers know a state by its ARIA name alone, and which name that is depends on the control's role. */
export function stateProps({ accessibilityState: state = {}, accessibilityRole, role }: AccessibilityProps) {
  const isChosen = state.checked ?? state.selected;
  const name = CHOSEN[role ?? accessibilityRole ?? 'none'];
  return { 'aria-busy': state.busy, 'aria-expanded': state.expanded, ...(name && { [name]: isChosen }) };
}

const CHOSEN: Record<string, string | undefined> = {
  button: 'aria-pressed',
  checkbox: 'aria-checked',
  radio: 'aria-checked',
  switch: 'aria-checked',
  option: 'aria-selected',
  tab: 'aria-selected',
};
