import { Dimensions, type ScaledSize } from 'react-native';

/** That of the widest phones, in points. */
const PHONE_WIDTH = 440;

/** In a wide browser window the app stands in a column in the middle, and takes that column for its window. */
export function keepPhoneWidth(root: HTMLElement): void {
  document.body.style.background = '#e9edf2';
  Object.assign(root.style, {
    maxWidth: `${PHONE_WIDTH}px`,
    margin: '0 auto',
    background: 'white',
    boxShadow: '0 0 24px #0002',
    // Clips what slides in from the side, and holds fixed elements within the column.
    contain: 'paint',
  });

  // A browser's dimensions can't be set, but all readers get the same record, and this listener is the first.
  narrow(Dimensions.get('window'));
  Dimensions.addEventListener('change', ({ window }) => narrow(window));
}

function narrow(window: ScaledSize): void {
  window.width = Math.min(window.width, PHONE_WIDTH);
}
