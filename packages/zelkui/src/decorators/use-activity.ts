import { useEffect, useRef, useState } from 'react';

/** A text, or a record that holds one. */
type ActivityText = string | { activityText?: string };

export interface ComponentWithActivityProps {
  /** Around slow work: the overlay comes up if it still runs after half a second. */
  showActivity: (text?: ActivityText, opaque?: boolean) => void;
  hideActivity: () => void;
}

const PATIENCE = 500;

interface Overlay {
  text?: string;
  opaque: boolean;
}

/** What the overlay shows now, if anything, and the two functions, which stay the same for the component's life. */
export function useActivity() {
  const [shown, setShown] = useState<Overlay>();
  const wanted = useRef<Overlay>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [activity] = useState<ComponentWithActivityProps>(() => ({
    showActivity: (text, opaque = false) => {
      wanted.current = { text: typeof text === 'string' ? text : text?.activityText, opaque };
      // Work that goes on with another text keeps the overlay, or the time that it has waited for it.
      setShown((former) => former && wanted.current);
      timer.current ??= setTimeout(() => setShown(wanted.current), PATIENCE);
    },
    hideActivity: () => {
      clearTimeout(timer.current);
      timer.current = undefined;
      setShown(undefined);
    },
  }));
  useEffect(() => () => clearTimeout(timer.current), []);
  return { shown, activity };
}
