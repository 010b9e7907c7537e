import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { useEntering } from '#/zelkui/src/dialog/use-entering';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Touchable } from '#/zelkui/src/touchable/touchable';

/** A list that follows a new bubble has reached it by then. */
const PAUSE = 400;

export function ScrollToEndButton({ onPress }: { onPress: () => void }) {
  const theme = useTheme();
  const entering = useEntering('grow');
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setDue, PAUSE, true);
    return () => clearTimeout(timer);
  }, []);
  if (!isDue) return null;

  const label = Container.getInstance(Ids.Content).getString('chat.list.to_newest');
  const colors = {
    backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat),
    boxShadow: `0 2px 8px ${colorFromTheme(theme, Color.IrrItemShadow, 0.3)}`,
  };
  return (
    <Animated.View style={[styles.place, entering]}>
      <Touchable accessibilityRole="button" accessibilityLabel={label} style={[styles.disc, colors]} onPress={onPress}>
        <Icon name="small_chevron" size={24} color={Color.TextGeneral} style={styles.down} />
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // Where lines end, it hides the fewest words.
  place: { position: 'absolute', bottom: Spacing.betweenCards, end: Spacing.betweenCards },
  disc: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  down: { transform: [{ rotate: '90deg' }] },
});
