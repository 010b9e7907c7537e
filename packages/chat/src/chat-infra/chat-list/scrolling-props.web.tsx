import { Children, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { type FlatList, ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { ScrollingProps } from './scrolling-props';

/** A browser takes any scroll for a drag, also the list's own, so the keyboard is left alone here. */
export const scrollingProps: ScrollingProps = { renderScrollComponent: (props) => <ConversationScroll {...props} /> };

/** A browser doesn't tell the list that a row has moved, so `scrollToIndex` would go to where the row used to be. */
export function scrollToStartOf<Item>(list: FlatList<Item>, index: number, animated: boolean): void {
  const scroller: unknown = list.getScrollableNode();
  if (!(scroller instanceof HTMLElement)) return;
  const row = [...(scroller.firstElementChild?.children ?? [])].at(-1 - index);
  if (!(row instanceof HTMLElement)) return;
  list.scrollToOffset({ offset: Math.max(0, row.offsetTop + row.offsetHeight - scroller.clientHeight), animated });
}

const LINE = 40;
/** After the last scroll, in milliseconds. */
const AT_REST = 100;
const GLIDE = { duration: 260, easing: 'cubic-bezier(0.2, 0, 0, 1)', composite: 'add' } as const;

/**
 * An inverted list is drawn upside down, newest row first, and a browser's keys and screen readers would take it that
 * way. Here the rows stand in the page oldest first, and are laid out in reverse.
 */
function ConversationScroll({ children, ref, ...props }: ScrollViewProps & { ref?: Ref<ScrollView | null> }) {
  const scroll = useRef<ScrollView>(null);
  const isMoving = !useReducedMotion();
  useImperativeHandle<ScrollView | null, ScrollView | null>(ref, () => scroll.current, []);

  useEffect(() => {
    const scroller: unknown = scroll.current?.getScrollableNode();
    if (!(scroller instanceof HTMLElement)) return;
    const onKeyDown = (event: KeyboardEvent) => scrollByKey(scroller, event);
    scroller.addEventListener('keydown', onKeyDown);
    const stopGliding = isMoving ? glideIntoPlace(scroller) : undefined;
    const stopHolding = CSS.supports('overflow-anchor', 'auto') ? undefined : holdInPlace(scroller);
    return () => {
      scroller.removeEventListener('keydown', onKeyDown);
      stopGliding?.();
      stopHolding?.();
    };
  }, [isMoving]);

  return (
    <ScrollView
      {...props}
      ref={scroll}
      role="log"
      aria-label={Container.getInstance(Ids.Content).getString('chat.list.accessibility.label')}
      tabIndex={0}
      contentContainerStyle={[props.contentContainerStyle, styles.reversed]}
    >
      {Children.toArray(children).reverse()}
    </ScrollView>
  );
}

function scrollByKey(scroller: HTMLElement, event: KeyboardEvent): void {
  if (event.target instanceof Element && event.target.matches('input, textarea')) return;
  const page = scroller.clientHeight - LINE;
  const all = scroller.scrollHeight;
  const towardsOldest: Record<string, number> = {
    ArrowUp: LINE,
    ArrowDown: -LINE,
    PageUp: page,
    PageDown: -page,
    Home: all,
    End: -all,
  };
  const distance = towardsOldest[event.key];
  if (distance === undefined || event.altKey) return;
  event.preventDefault();
  scroller.scrollTop += distance;
}

/**
 * When a bubble or an input area comes or goes, the rows move to their new place instead of jumping there. Phones get
 * that from `maintainVisibleContentPosition`.
 */
function glideIntoPlace(scroller: HTMLElement): () => void {
  const content = scroller.firstElementChild;
  if (!(content instanceof HTMLElement)) return () => {};
  let places = new Map<HTMLElement, number>();

  const observer = new ResizeObserver(() => {
    const before = places;
    // The newest few are enough: one of them outlasts any single change. Each is placed by its top edge on the screen.
    const newest = [...content.children].slice(-3).filter((row) => row instanceof HTMLElement);
    places = new Map(newest.map((row) => [row, scroller.clientHeight - row.offsetTop - row.offsetHeight]));
    const stayed = newest.find((row) => before.has(row));
    if (!stayed || scroller.scrollTop > 0) return;
    const moved = (places.get(stayed) ?? 0) - (before.get(stayed) ?? 0);
    if (moved !== 0 && Math.abs(moved) < scroller.clientHeight) {
      content.animate({ transform: [`translateY(${moved}px)`, 'translateY(0)'] }, GLIDE);
    }
  });
  observer.observe(scroller);
  observer.observe(content);
  return () => observer.disconnect();
}

/**
 * Whoever reads further up keeps the place, whatever comes or goes below it. Safari is the one browser that doesn't see to
 * that. It stops a moving list at any change of its offset, so only one at rest is held.
 */
function holdInPlace(scroller: HTMLElement): () => void {
  const content = scroller.firstElementChild;
  if (!(content instanceof HTMLElement)) return () => {};
  let places = new Map<HTMLElement, number>();
  let heldAt = 0;
  let lastMove = 0;
  const onScroll = () => {
    if (scroller.scrollTop !== heldAt) lastMove = Date.now();
  };

  const observer = new ResizeObserver(() => {
    const before = places;
    const rows = [...content.children].filter((row) => row instanceof HTMLElement);
    places = new Map(rows.map((row) => [row, row.offsetTop + row.offsetHeight]));
    const middle = scroller.scrollTop + scroller.clientHeight / 2;
    const read = rows.findLast((row) => (before.get(row) ?? 0) > middle);
    const pushed = read ? (places.get(read) ?? 0) - (before.get(read) ?? 0) : 0;
    if (pushed === 0 || scroller.scrollTop === 0 || Date.now() - lastMove < AT_REST) return;
    scroller.scrollTop += pushed;
    heldAt = scroller.scrollTop;
  });
  observer.observe(content);
  scroller.addEventListener('scroll', onScroll);
  return () => {
    observer.disconnect();
    scroller.removeEventListener('scroll', onScroll);
  };
}

const styles = StyleSheet.create({ reversed: { flexDirection: 'column-reverse' } });
