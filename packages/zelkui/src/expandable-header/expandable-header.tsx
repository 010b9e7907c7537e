import { useEffect, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { useTheme } from 'styled-components/native';
import { useIsFirstRender } from '#/decorators/src/use-is-first-render';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Color } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import type { ExpandableHeaderProps } from './expandable-header-props';
import { HEADER_HEIGHT, HeaderBar } from './header-bar';

/** Of folding and of unfolding, in milliseconds. */
export const AnimationDuration = 200;

/** The strip below the bar where its shadow falls. */
const SHADOW = 5;

type Phase = 'hidden' | 'unfolding' | 'shown' | 'folding';

/** A title bar whose centre unfolds a panel over the dimmed screen. Centre, dimmed area and hardware back fold it. */
export function ExpandableHeader(props: ExpandableHeaderProps) {
  const { renderExpandableView, shouldDisableExpand = false } = props;
  const theme = useTheme();
  const { height } = useWindowDimensions();
  const [phase, setPhase] = useState<Phase>('hidden');
  const [panelHeight, setPanelHeight] = useState(0);
  const isFirstRender = useIsFirstRender();
  const isOpen = phase === 'unfolding' || phase === 'shown';
  const motion = { transitionDuration: useReducedMotion() ? 0 : AnimationDuration };

  const finish = useEvent(() => {
    props.didToggleExpandableSection?.(!isOpen);
    setPhase(isOpen ? 'shown' : 'hidden');
  });
  useEffect(() => {
    if (phase === 'hidden' || phase === 'shown') return;
    const end = setTimeout(() => finish(), AnimationDuration);
    return () => clearTimeout(end);
  }, [phase]);

  const toggle = () => {
    if (!renderExpandableView || phase === 'unfolding' || phase === 'folding') return;
    Keyboard.dismiss();
    if (!isOpen) props.playSymptomAnimation?.();
    setPhase(isOpen ? 'folding' : 'unfolding');
  };
  useHardwareBack(() => {
    if (phase === 'hidden') return false;
    toggle();
    return true;
  });

  return (
    <View testID={props.testID} style={styles.container}>
      <View style={[styles.visible, { height: phase === 'hidden' ? HEADER_HEIGHT + SHADOW : height }]}>
        <HeaderBar {...props} isCollapsed={phase === 'hidden'} onPress={toggle} />
        {!shouldDisableExpand && !isFirstRender && (
          <Animated.View
            testID="expandable.header.container"
            aria-hidden={!isOpen}
            style={[
              styles.panel,
              {
                height: isOpen ? panelHeight : 0,
                backgroundColor: colorFromTheme(theme, props.backgroundColor ?? Color.BackgroundNotChat),
                transitionProperty: 'height',
                ...motion,
              },
            ]}
          >
            <View style={styles.content} onLayout={({ nativeEvent }) => setPanelHeight(nativeEvent.layout.height)}>
              {renderExpandableView?.()}
            </View>
          </Animated.View>
        )}
        {!isFirstRender && (
          <Animated.View
            style={[
              styles.dimmed,
              {
                opacity: isOpen ? 0.4 : 0,
                backgroundColor: colorFromTheme(theme, Color.IrrItemShadow),
                transitionProperty: 'opacity',
                ...motion,
              },
            ]}
          >
            <Pressable
              testID="expendable.header.touchable.container"
              accessible={false}
              tabIndex={-1}
              disabled={shouldDisableExpand}
              style={styles.dimmed}
              onPress={toggle}
            />
          </Animated.View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // What is below the folded header takes its own presses.
  container: { flex: 1, pointerEvents: 'box-none' },
  visible: { overflow: 'hidden' },
  panel: { overflow: 'hidden' },
  content: { position: 'absolute', top: 0, left: 0, right: 0 },
  dimmed: { flex: 1 },
});
