import { type RefObject, useEffect, useRef } from 'react';
import type { FlatList } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Emitter, EVENT_CHAT_FOOTER_CHANGE } from '#/utils/src/events/events';
import { UICanvasTypes } from '../../constants';
import type { CanvasItem } from '../chat-canvas/canvas-item';
import { scrollToStartOf } from './scrolling-props';

/** A burst of bubbles gives one scroll. */
const QUIET = 250;

/**
 * Keeps the newest bubble in view while the member is near it, and from its beginning where it is taller than the view.
 * Only a change at the newest end moves the list: rows that are drawn or loaded at the other end must not pull somebody
 * back who has begun to scroll up.
 */
export function useFollowNewest(list: RefObject<FlatList<CanvasItem> | null>, items: CanvasItem[], userId: string) {
  const animated = !useReducedMotion();
  const isAutoScrollEnabled = useRef(true);
  const followed = useRef<string>(undefined);
  const isRead = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [newest, , third] = items;

  const scrollToEnd = () => list.current?.scrollToOffset({ offset: 0, animated });

  // Whoever answers wants to see what follows, however far back they were reading.
  const ownRequest = newest?.sender_id === userId ? newest.requestId : undefined;
  const showOwnAnswer = useEvent(scrollToEnd);
  useEffect(() => {
    if (ownRequest) showOwnAnswer();
  }, [ownRequest]);

  const follow = useEvent((isOpening: boolean) => {
    clearTimeout(timer.current);
    if (!newest || !isAutoScrollEnabled.current) return;
    if (newest.shouldScrollToStart && items.length > 1) {
      timer.current = setTimeout(() => list.current && scrollToStartOf(list.current, 1, false));
    } else if (newest.type !== UICanvasTypes.MEDICAL_HISTORY && third?.type !== UICanvasTypes.INTAKE_RESULTS) {
      const show = () => {
        if (list.current && isAutoScrollEnabled.current) scrollToStartOf(list.current, 0, animated && !isOpening);
      };
      timer.current = setTimeout(show, isOpening ? 0 : QUIET);
    }
  });
  // An input area takes its room from the list. Whoever has moved the list since the newest bubble came reads, and stays.
  useEffect(() => {
    const onFooterChange = () => !isRead.current && follow(false);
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
    isRead.current = false;
    follow(isOpening);
  };

  const onScroll = (isNearNewest: boolean) => {
    isAutoScrollEnabled.current = isNearNewest;
  };

  const onTouchMove = () => {
    isRead.current = true;
  };

  return { onContentSizeChange, onScroll, onTouchMove, scrollToEnd };
}
