import {
  type ReactElement,
  type ReactNode,
  type Ref,
  startTransition,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { type AccessibilityProps, Animated, Pressable, StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { layoutDirection } from '#/platform/src/layout-direction';
import { Color } from '../color';
import { useReducedMotion } from '../moving-view/use-reduced-motion';
import { colorFromTheme } from '../style/color-from-theme';
import { Touchable } from '../touchable/touchable';
import { DragArea } from './drag-area';
import { REACH } from './dragging';

export interface SwipeProps {
  isSwipeable?: boolean;
  /** The one action behind the row. `label` is its name for screen readers, which should say whose it is. */
  rightButtons?: RowAction;
  /** Called with the row's index when the row starts to open: a screen keeps one row open at a time. */
  onSwipe?: (index: number) => void;
  index?: number;
  /** False closes the row at the next redraw. */
  isOpen?: boolean;
}

interface RowAction {
  component: ReactElement;
  label?: string;
  onPress: () => void;
}

interface SwipeableRowProps extends SwipeProps {
  /** Where the action stands; the row is dragged the other way. */
  side: 'left' | 'right';
  children: ReactNode;
}

export function SwipeableRow({ isSwipeable, rightButtons, isOpen, children, ...rest }: SwipeableRowProps) {
  const row = useRef<OpeningRow>(null);
  // Only a redraw by the screen closes the row, none of its own.
  useEffect(() => {
    if (isOpen === false) row.current?.close();
  });
  if (!isSwipeable || !rightButtons) return children;
  return (
    <OpeningRow {...rest} ref={row} action={rightButtons}>
      {children}
    </OpeningRow>
  );
}

const SETTLING = { stiffness: 700, damping: 60, overshootClamping: true, useNativeDriver: false };

/** A row that a fling takes by is gone by then. */
const REST = 1500;

interface OpeningRow {
  close: () => void;
}

interface OpeningRowProps extends Pick<SwipeableRowProps, 'side' | 'onSwipe' | 'index' | 'children'> {
  ref: Ref<OpeningRow>;
  action: RowAction;
}

/**
 * Its action costs as much as the rest of a row, and a list draws many rows in passing: all that can move or be pressed
 * here is drawn at the first touch, or once the list has come to rest.
 */
function OpeningRow({ ref, side, action, onSwipe, index = 0, children }: OpeningRowProps) {
  const theme = useTheme();
  const isStill = useReducedMotion();
  const [isAwake, setAwake] = useState(false);
  const [isOpen, setOpen] = useState(false);
  /** How much of the action's side the row has uncovered. */
  const [uncovered] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => setAwake(true)), REST);
    return () => clearTimeout(timer);
  }, []);

  const settle = useEvent((opens: boolean) => {
    const toValue = opens ? REACH : 0;
    if (isStill) uncovered.setValue(toValue);
    else Animated.spring(uncovered, { ...SETTLING, toValue }).start();
    if (opens && !isOpen) onSwipe?.(index);
    setOpen(opens);
  });
  const close = () => settle(false);
  useImperativeHandle(ref, () => ({ close: () => isOpen && settle(false) }), [isOpen]);

  const way = side === 'right' ? -1 : 1;
  const sliding = isAwake && {
    transform: [{ translateX: uncovered.interpolate({ inputRange: [0, REACH], outputRange: [0, way * REACH] }) }],
  };
  return (
    <DragArea
      way={way}
      start={isOpen ? REACH : 0}
      onTouch={() => setAwake(true)}
      onDrag={(points) => uncovered.setValue(points)}
      onRelease={settle}
      style={[styles.row, { backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) }]}
    >
      <Animated.View style={[styles.content, sliding]}>
        {children}
        {isOpen && <Pressable tabIndex={-1} accessible={false} style={StyleSheet.absoluteFill} onPress={close} />}
      </Animated.View>
      {isAwake && (
        <Action
          {...{ side, uncovered }}
          label={action.label}
          onFocus={() => settle(true)}
          onBlur={close}
          onPress={() => {
            action.onPress();
            close();
          }}
        >
          {action.component}
        </Action>
      )}
    </DragArea>
  );
}

/** For the row's own control: a phone's screen reader can't swipe the row, and offers its action in a menu instead. */
export function swipeActionProps({ isSwipeable, rightButtons }: SwipeProps): AccessibilityProps {
  if (!isSwipeable || !rightButtons?.label) return {};
  return {
    accessibilityActions: [{ name: ROW_ACTION, label: rightButtons.label }],
    onAccessibilityAction: ({ nativeEvent }) => nativeEvent.actionName === ROW_ACTION && rightButtons.onPress(),
  };
}

const ROW_ACTION = 'rowAction';

interface ActionProps extends Pick<SwipeableRowProps, 'side' | 'children'> {
  uncovered: Animated.Value;
  label?: string;
  onPress: () => void;
  /** The keyboard's focus opens the row, so that the action is seen before it is pressed. */
  onFocus: () => void;
  onBlur: () => void;
}

/** Comes in from the edge, a little slower than the row at first. */
function Action({ side, uncovered, label, children, ...handlers }: ActionProps) {
  const edge = side === 'right' ? 1 : -1;
  const translateX = uncovered.interpolate({ inputRange: [0, 50, REACH], outputRange: [edge * REACH, edge * 40, 0] });
  const isAtStart = (side === 'left') !== layoutDirection.isRTL();
  return (
    <Animated.View style={[styles.action, isAtStart ? styles.atStart : styles.atEnd, { transform: [{ translateX }] }]}>
      <Touchable accessibilityRole="button" accessibilityLabel={label} style={styles.pressed} {...handlers}>
        {children}
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  /** Over the action, which follows it for keyboards and screen readers. */
  content: { zIndex: 1 },
  action: { position: 'absolute', top: 0, bottom: 0 },
  atStart: { start: 0 },
  atEnd: { end: 0 },
  pressed: { height: '100%' },
});
