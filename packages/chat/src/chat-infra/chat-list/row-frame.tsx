import { type PropsWithChildren, type Ref, useEffect, useState } from 'react';
import type { StyleProp, View, ViewStyle } from 'react-native';
import Animated, { type CSSAnimationProperties, useReducedMotion } from 'react-native-reanimated';
import { useEvent } from '#/platform/src/effect-event/use-event';
import type { CanvasItem } from '../chat-canvas/canvas-item';

const ENTRY = 240;
const REMOVAL = 140;
/** A screen reader has said a new row by then. It would say it again whenever the window changes its size. */
const SAID = 2000;

const entering: CSSAnimationProperties = {
  animationName: { from: { opacity: 0.2, transform: [{ translateY: 8 }] } },
  animationDuration: ENTRY,
  animationTimingFunction: 'ease-out',
};

const leaving: CSSAnimationProperties = {
  animationName: { to: { opacity: 0 } },
  animationDuration: REMOVAL,
  animationFillMode: 'forwards',
};

interface RowFrameProps extends PropsWithChildren {
  ref: Ref<View>;
  item: CanvasItem;
  style: StyleProp<ViewStyle>;
  /** The bubble will release the queue itself. */
  onRowDrawn: (runtimeId: string) => void;
  onEntered: () => void;
}

/** Brings a row in and takes it out. The chat waits for both, so the row reports each, also when it is unmounted first. */
export function RowFrame({ item, style, onRowDrawn, onEntered, ...frame }: RowFrameProps) {
  const { runtimeId, resolve, skipAnimation, deleteMessage, manualResolve } = item;
  const isMoving = !useReducedMotion();
  const [isNew, setNew] = useState(!skipAnimation);
  const entered = useEvent(onEntered);

  useEffect(() => {
    if (!isNew) return;
    const timer = setTimeout(setNew, SAID, false);
    return () => clearTimeout(timer);
  }, [isNew]);

  useEffect(() => {
    if (!resolve || (skipAnimation && !deleteMessage)) return;
    if (manualResolve && !deleteMessage) {
      onRowDrawn(runtimeId);
      return resolve;
    }
    const finish = () => {
      if (!deleteMessage) entered();
      resolve();
    };
    const timer = setTimeout(finish, isMoving ? (deleteMessage ? REMOVAL : ENTRY) : 0);
    return () => {
      clearTimeout(timer);
      resolve();
    };
  }, [runtimeId, resolve, skipAnimation, deleteMessage, manualResolve, isMoving, onRowDrawn]);

  return (
    <Animated.View
      {...frame}
      testID="chat.message.container"
      // Screen readers say what arrives, not what scrolling brings into the list.
      aria-live={isNew ? 'polite' : 'off'}
      style={[style, isMoving && (deleteMessage ? leaving : isNew && entering)]}
    />
  );
}
