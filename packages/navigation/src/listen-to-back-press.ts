import { NavService } from './nav-service';

/** A browser's Back acts as a phone's back key. The Escape key closes what is open, as people at a keyboard expect. */
export function listenToBackPress(onPress: () => boolean): () => void {
  const listening = new AbortController();
  const { signal } = listening;
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || event.repeat || event.defaultPrevented) return;
    if (onPress() || closePopup()) event.preventDefault();
  };
  document.addEventListener('keydown', onKeyDown, { signal });
  catchBrowserBack(() => onPress() || goBack(), signal);
  return () => listening.abort();
}

/** On a phone the navigation library does this with a press that nobody consumed. */
function goBack(): boolean {
  const canGoBack = NavService.getRef().isReady() && NavService.getRef().canGoBack();
  if (canGoBack) NavService.back();
  return canGoBack;
}

/** One that has no wish of its own. */
function closePopup(): boolean {
  const name = NavService.getRouteNameFromCurrentRouteAtFirstIndex() ?? '';
  return NavService.getScreen(name)?.metadata.isTransparentModal === true && goBack();
}

const BELOW = 'below-the-app';
const APP = 'the-app';

/**
 * A page can't cancel Back, so the app stands on the upper of two history entries and takes an arrival at the lower one
 * as a press. It returns with `forward`: browsers skip entries that a page pushes without the user's doing. A press that
 * `onPress` doesn't consume leaves the page, as it leaves the app on a phone.
 */
function catchBrowserBack(onPress: () => boolean, signal: AbortSignal): void {
  let knownLength = history.length;

  // Embedded pages add entries of their own above the app's. These outlive their frame and would each swallow a press.
  const standOnTop = () => {
    if (history.state === APP && history.length === knownLength) return;
    const { href, pathname, search } = location;
    // A link that came behind the address must not be followed again on the way back.
    history.replaceState(BELOW, '', pathname + search);
    history.pushState(APP, '', href);
    knownLength = history.length;
  };

  const onArrival = ({ state }: PopStateEvent) => {
    if (state !== BELOW) standOnTop();
    else if (onPress()) history.forward();
    else history.back();
  };

  standOnTop();
  window.addEventListener('popstate', onArrival, { signal });
  for (const use of ['click', 'keydown']) window.addEventListener(use, standOnTop, { signal, capture: true });
}
