import { UIManager } from 'react-native';

type Tell = (x: number, y: number, width: number, height: number, left: number, top: number) => void;

interface Place {
  left: number;
  top: number;
}

let waiting: Array<{ element: HTMLElement | null; tell: Tell }> = [];

/**
 * A browser's views are measured one by one, twice up to the page's top each, and the app redraws in between. Long lists
 * fall behind with that. This reads the places of all new views first, and tells them then.
 */
export function measureTogether(): void {
  Object.assign(UIManager, {
    measure(element: HTMLElement | null, tell: Tell) {
      if (!waiting.length) setTimeout(measureWaiting, 0);
      waiting.push({ element, tell });
    },
  });
}

function measureWaiting(): void {
  const asked = waiting;
  waiting = [];
  const insides = new Map<Element | null, Place>([[null, { left: -window.scrollX, top: -window.scrollY }]]);

  /** Where the things in an element begin, on the page that shows. */
  function insideOf(element: Element | null): Place {
    let place = insides.get(element);
    if (!place) {
      const { left, top } = placeOf(element as HTMLElement);
      const { clientLeft, clientTop, scrollLeft, scrollTop } = element as HTMLElement;
      place = { left: left + clientLeft - scrollLeft, top: top + clientTop - scrollTop };
      insides.set(element, place);
    }
    return place;
  }

  function placeOf({ offsetParent, offsetLeft, offsetTop }: HTMLElement): Place {
    // A drawing's elements have none.
    const { left, top } = insideOf(offsetParent ?? null);
    return { left: left + offsetLeft, top: top + offsetTop };
  }

  const measured = asked.flatMap(({ element, tell }) => {
    const parent = element?.parentElement;
    if (!element?.isConnected || !parent) return [];
    const { left, top } = placeOf(element);
    const around = placeOf(parent);
    const { offsetWidth, offsetHeight } = element;
    return () => tell(left - around.left, top - around.top, offsetWidth, offsetHeight, left, top);
  });
  for (const tell of measured) {
    try {
      tell();
    } catch (error) {
      reportError(error);
    }
  }
}
