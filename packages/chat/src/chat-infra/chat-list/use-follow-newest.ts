import { type RefObject, useEffect, useRef } from 'react';
import type { FlatList } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Emitter, EVENT_CHAT_FOOTER_CHANGE } from '#/utils/src/events/events';
import { UICanvasTypes } from '../../constants';
import type { CanvasItem } from '../chat-canvas/canvas-item';
import { rowKeyOf } from '../messages/screen-message';
import { scrollToStartOf } from './scrolling-props';

/** A burst of bubbles gives one scroll. */
const QUIET = 250;

/** For so long the list may still glide, and an input area and a keyboard come in below it. */
const SETTLING = 1000;

/**
 * Keeps the newest bubbles in view while the member is near them, and from the beginning of what was sent together where
 * that is taller than the view. Only a change at the newest end moves the list: rows that are drawn or loaded at the other
 * end must not pull somebody back who has begun to scroll up.
 */
export function useFollowNewest(list: RefObject<FlatList<CanvasItem> | null>, items: CanvasItem[], userId: string) {
  const animated = !useReducedMotion();
  const isNearNewest = useRef(true);
  /** When the list was scrolled away from there. A new row does that, too, and on a slow phone before it is known here. */
  const leftNewestAt = useRef(0);
  /** When the list has set out for the newest bubble. What comes before it is there is followed as well. */
  const leftForEndAt = useRef(0);
  const followed = useRef<string>(undefined);
  /** The key of the row that is held in view, until the member moves the list. */
  const held = useRef<string>(undefined);
  const heldAt = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [newest] = items;

  /** The newest words are shown from their beginning, and the member hasn't moved them. */
  const isHolding = () => held.current !== undefined;
  const letGo = () => {
    held.current = undefined;
  };

  const scrollToEnd = () => {
    letGo();
    leftForEndAt.current = Date.now();
    list.current?.scrollToOffset({ offset: 0, animated });
  };

  // Whoever answers wants to see what follows, however far back they were reading.
  const ownRequest = newest?.sender_id === userId ? newest.requestId : undefined;
  const showOwnAnswer = useEvent(scrollToEnd);
  useEffect(() => {
    if (ownRequest) showOwnAnswer();
  }, [ownRequest]);

  const hold = useEvent((isGliding: boolean) => {
    const index = items.findIndex((item) => rowKeyOf(item) === held.current);
    if (!list.current || index < 0) return;
    heldAt.current = Date.now();
    scrollToStartOf(list.current, index, isGliding);
  });
  const holdSoon = useEvent((isAtOnce = false) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(hold, isAtOnce ? 0 : QUIET, animated && !isAtOnce);
  });
  // An input area takes its room from the list.
  useEffect(() => {
    const onFooterChange = () => holdSoon();
    Emitter.addListener(EVENT_CHAT_FOOTER_CHANGE, onFooterChange);
    return () => {
      Emitter.removeListener(EVENT_CHAT_FOOTER_CHANGE, onFooterChange);
      clearTimeout(timer.current);
    };
  }, []);

  const onContentSizeChange = () => {
    if (!newest || newest.runtimeId === followed.current) return;
    const isOpening = followed.current === undefined;
    followed.current = newest.runtimeId;
    const wasNear = isNearNewest.current || Date.now() - leftNewestAt.current < QUIET;
    if (wasNear || Date.now() - leftForEndAt.current < SETTLING) {
      const first = firstInView(items);
      held.current = first && rowKeyOf(first);
      heldAt.current = Date.now();
    }
    // Whoever still reads what came before keeps it in view, though more has come below.
    holdSoon(isOpening || newest.shouldScrollToStart);
  };

  // Only the member's own scrolling ends the following: what is held in view may begin far from the newest end.
  const onScroll = (isNear: boolean) => {
    if (Date.now() - heldAt.current > SETTLING) letGo();
    const wasNear = isNearNewest.current;
    isNearNewest.current = isNear || isHolding();
    if (wasNear && !isNearNewest.current) leftNewestAt.current = Date.now();
  };

  // What came while the keyboard was open gets the room that it leaves.
  const onLayout = (hasGrown: boolean) => {
    if (hasGrown || Date.now() - heldAt.current < SETTLING) hold(false);
  };

  const onTouchMove = () => {
    letGo();
    leftForEndAt.current = 0;
    leftNewestAt.current = 0;
  };

  return { onContentSizeChange, onScroll, onLayout, onTouchMove, scrollToEnd, isHolding };
}

function firstInView(items: CanvasItem[]): CanvasItem | undefined {
  const [newest, second, third] = items;
  if (newest?.shouldScrollToStart && second) return second;
  if (newest?.type === UICanvasTypes.MEDICAL_HISTORY || third?.type === UICanvasTypes.INTAKE_RESULTS) return undefined;
  return items.find(({ isContinued }) => !isContinued);
}
