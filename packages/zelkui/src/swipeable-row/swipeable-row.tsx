import { type ReactElement, type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import ReanimatedSwipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useTheme } from 'styled-components/native';
import { Color } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { Touchable } from '../touchable/touchable';
import { rowDirection } from './row-direction';

export interface SwipeProps {
  isSwipeable?: boolean;
  /** The one action behind the row. */
  rightButtons?: { component: ReactElement; onPress: () => void };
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
  const drawAction = (_: SharedValue<number>, dragged: SharedValue<number>, { close }: SwipeableMethods) => (
    <Action
      side={side}
      dragged={dragged}
      onPress={() => {
        rightButtons.onPress();
        close();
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
      <View {...content}>{children}</View>
    </ReanimatedSwipeable>
  );
}

interface ActionProps extends Pick<SwipeableRowProps, 'side' | 'children'> {
  dragged: SharedValue<number>;
  onPress: () => void;
}

/** Comes in from the edge, a little slower than the row at first. */
function Action({ side, dragged, onPress, children }: ActionProps) {
  const edge = side === 'right' ? 1 : -1;
  const sliding = useAnimatedStyle(() => ({
    transform: [
      { translateX: edge * interpolate(Math.abs(dragged.value), [0, 50, REACH, REACH + 1], [REACH, 40, 0, 0]) },
    ],
  }));
  return (
    <Animated.View style={[styles.action, sliding]}>
      <Touchable accessibilityRole="button" style={styles.action} onPress={onPress}>
        {children}
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ action: { height: '100%' } });
