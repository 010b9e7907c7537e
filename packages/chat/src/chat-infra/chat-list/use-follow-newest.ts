import { type RefObject, useEffect, useRef } from 'react';
import type { FlatList } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { UICanvasTypes } from '../../constants';
import type { CanvasItem } from '../chat-canvas/canvas-item';
import { scrollToStartOfNewest } from './scrolling-props';

/** A burst of bubbles gives one scroll. */
const QUIET = 250;

/**
 * Keeps the newest bubble in view while the member is near it. Only a change at the newest end moves the list: rows that
 * are drawn or loaded at the other end must not pull somebody back who has begun to scroll up.
 */
export function useFollowNewest(list: RefObject<FlatList<CanvasItem> | null>, items: CanvasItem[], userId: string) {
  const animated = !useReducedMotion();
  const isAutoScrollEnabled = useRef(true);
  const followed = useRef<string>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [newest, , third] = items;

  const scrollToEnd = () => list.current?.scrollToOffset({ offset: 0, animated });

  // Whoever answers wants to see what follows, however far back they were reading.
  const ownRequest = newest?.sender_id === userId ? newest.requestId : undefined;
  const showOwnAnswer = useEvent(scrollToEnd);
  useEffect(() => {
    if (ownRequest) showOwnAnswer();
  }, [ownRequest]);
  useEffect(() => () => clearTimeout(timer.current), []);

  const onContentSizeChange = () => {
    if (!newest || newest.runtimeId === followed.current) return;
    const isOpening = followed.current === undefined;
    followed.current = newest.runtimeId;
    clearTimeout(timer.current);
    if (!isAutoScrollEnabled.current) return;
    if (newest.shouldScrollToStart && items.length > 1) {
      timer.current = setTimeout(() => list.current && scrollToStartOfNewest(list.current));
    } else if (
      !isOpening &&
      newest.type !== UICanvasTypes.MEDICAL_HISTORY &&
      third?.type !== UICanvasTypes.INTAKE_RESULTS
    ) {
      timer.current = setTimeout(() => isAutoScrollEnabled.current && scrollToEnd(), QUIET);
    }
  };

  const onScroll = (isNearNewest: boolean) => {
    isAutoScrollEnabled.current = isNearNewest;
  };

  return { onContentSizeChange, onScroll, scrollToEnd };
}
