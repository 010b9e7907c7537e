import { useRef, useState } from 'react';

/** A text, or a record that holds one. */
type ActivityText = string | { activityText?: string };

export interface ComponentWithActivityProps {
  /** Around slow work: the overlay comes up if it still runs after half a second. */
  showActivity: (text?: ActivityText, opaque?: boolean) => void;
  hideActivity: () => void;
}

const PATIENCE = 500;

/** What the overlay shows now, if anything, and the two functions, which stay the same for the component's life. */
export function useActivity() {
  const [shown, setShown] = useState<{ text?: string; opaque: boolean }>();
  const isBusy = useRef(false);
  const [activity] = useState<ComponentWithActivityProps>(() => ({
    showActivity: (text, opaque = false) => {
      isBusy.current = true;
      const words = typeof text === 'string' ? text : text?.activityText;
      setTimeout(() => setShown(isBusy.current ? { text: words, opaque } : undefined), PATIENCE);
    },
    hideActivity: () => {
      isBusy.current = false;
      setShown(undefined);
    },
  }));
  return { shown, activity };
}
