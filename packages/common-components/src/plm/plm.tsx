import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { formatNumOfPeople, MINIMUM_PLM } from '#/utils/src/numbers/format-num-of-people';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { hasWhiteChat } from '#/zelkui/src/style/has-white-chat';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

const WOBBLE = [0, 1, 2, 3];

/** Nothing in the app shows it yet. "People like me": how many have answered alike so far. It wobbles when they become fewer. */
export function PLM({ plm }: { plm: number | undefined }) {
  const theme = useTheme();
  const [wobble] = useState(() => new Animated.Value(0));
  const shown = useRef(plm);

  useEffect(() => {
    const before = shown.current;
    shown.current = plm;
    if (before === undefined || plm === undefined || before <= plm || before < MINIMUM_PLM) return;
    const spring = Animated.spring(wobble, { toValue: 3, friction: 4, useNativeDriver: false });
    spring.start(() => wobble.setValue(0));
    return () => spring.stop();
  }, [plm, wobble]);

  // The chat's colour can't be read on white where the chat is white itself.
  const ink = hasWhiteChat(theme) ? Color.TextGeneral : Color.BackgroundChat;
  const look = {
    backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat),
    transform: [
      { scale: wobble.interpolate({ inputRange: WOBBLE, outputRange: [1, 1.1, 1.1, 1] }) },
      { rotate: wobble.interpolate({ inputRange: WOBBLE, outputRange: ['0deg', '25deg', '-15deg', '0deg'] }) },
    ],
  };
  return (
    <Animated.View style={[styles.pill, look]}>
      <Text typo={Typography.NoticeTextBold} color={ink} numberOfLines={1}>
        {formatNumOfPeople(plm, { min: MINIMUM_PLM })}
      </Text>
      <Icon name="people_icon" size={14} color={ink} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.tight,
    minHeight: 24,
    paddingHorizontal: Spacing.inGroup,
    borderRadius: 12,
  },
});
