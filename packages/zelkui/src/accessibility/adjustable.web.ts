const KEYS: Record<string, 1 | -1 | undefined> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

/** For a view whose value goes up and down: in a browser the arrow keys do that. */
export function adjustable(adjust: (by: 1 | -1) => void) {
  return {
    accessibilityRole: 'adjustable' as const,
    tabIndex: 0 as const,
    onKeyDown: (event: KeyboardEvent) => {
      const by = KEYS[event.key];
      if (!by) return;
      event.preventDefault();
      adjust(by);
    },
  };
}
