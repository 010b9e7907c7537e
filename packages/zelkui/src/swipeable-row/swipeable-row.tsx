import { type ReactElement, type ReactNode, useEffect, useRef } from 'react';
import { type AccessibilityProps, StyleSheet, View } from 'react-native';
import ReanimatedSwipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useTheme } from 'styled-components/native';
import { Color } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { Touchable } from '../touchable/touchable';
import { ignoreClickAfterDrag } from './ignore-click-after-drag';
import { rowDirection, uncoverLeftAction } from './row-direction';

export interface SwipeProps {
  isSwipeable?: boolean;
  /** The one action behind the row. `label` is its name for screen readers, which should say whose it is. */
  rightButtons?: { component: ReactElement; label?: string; onPress: () => void };
  /** Called with the row's index when the row starts to open: a screen keeps one row open at a time. */
  onSwipe?: (index: number) => void;
  index?: number;
  /** False closes the row at the next redraw. */
  isOpen?: boolean;
}

interface SwipeableRowProps extends SwipeProps {
  /** Where the action stands; the row is dragged the other way. */
  side: 'left' | 'right';
  children: ReactNode;
}

/** How far the row is dragged until its action is in place. */
const REACH = 80;

export function SwipeableRow({
  side,
  isSwipeable,
  rightButtons,
  onSwipe,
  index = 0,
  isOpen,
  children,
}: SwipeableRowProps) {
  const theme = useTheme();
  const row = useRef<SwipeableMethods>(null);
  // Closing starts three animations, which a list can't afford for every row that it draws.
  const hasOpened = useRef(false);
  useEffect(() => {
    if (isOpen !== false || !hasOpened.current) return;
    hasOpened.current = false;
    row.current?.close();
  });
  if (!isSwipeable || !rightButtons) return children;

  const { frame, content } = rowDirection();
  const drawAction = (_: SharedValue<number>, dragged: SharedValue<number>, methods: SwipeableMethods) => (
    <Action
      side={side}
      dragged={dragged}
      label={rightButtons.label}
      onFocus={side === 'right' ? methods.openRight : methods.openLeft}
      onBlur={methods.close}
      onPress={() => {
        rightButtons.onPress();
        methods.close();
      }}
    >
      {rightButtons.component}
    </Action>
  );
  return (
    <ReanimatedSwipeable
      {...frame}
      ref={row}
      containerStyle={{ backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) }}
      renderLeftActions={side === 'left' ? drawAction : undefined}
      renderRightActions={side === 'right' ? drawAction : undefined}
      onSwipeableWillOpen={() => {
        hasOpened.current = true;
        onSwipe?.(index);
      }}
    >
      <View {...content} ref={ignoreClickAfterDrag}>
        {children}
      </View>
    </ReanimatedSwipeable>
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
  dragged: SharedValue<number>;
  label?: string;
  onPress: () => void;
  /** The keyboard's focus opens the row, so that the action is seen before it is pressed. */
  onFocus: () => void;
  onBlur: () => void;
}

/** Comes in from the edge, a little slower than the row at first. */
function Action({ side, dragged, label, children, ...handlers }: ActionProps) {
  const edge = side === 'right' ? 1 : -1;
  const sliding = useAnimatedStyle(() => ({
    transform: [
      { translateX: edge * interpolate(Math.abs(dragged.value), [0, 50, REACH, REACH + 1], [REACH, 40, 0, 0]) },
    ],
  }));
  return (
    <Animated.View ref={side === 'left' ? uncoverLeftAction : undefined} style={[styles.action, sliding]}>
      <Touchable accessibilityRole="button" accessibilityLabel={label} style={styles.action} {...handlers}>
        {children}
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ action: { height: '100%' } });
