/*
 * Shows the button types on a light and on a dark ground, with a few variants beside them.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { View as KitView } from '#/zelkui/src/view/view';
import { XIconButton } from '#/zelkui/src/x-icon-button/x-icon-button';
import type { Section } from '../section';

/**
 * Buttons can be named before it is declared because function declarations are hoisted.
 */
export const buttons: Section = { title: 'Buttons', Content: Buttons };

function Buttons() {
  // Read from the theme, so the icon's colour follows the chosen edition.
  const { zelkui_colors: colors } = useTheme();
  // EveryType inverts when exactly one of "on dark" and "is bold" holds. On light, bold gets true
  // and the others false; on dark, bold gets false and the others true.
  return (
    <>
      <View style={styles.row}>
        <EveryType isOnDark={false} />
        <Button disabled>disabled</Button>
        <Button leftIconName="info">with icon</Button>
        <Button type={ButtonType.Inline} rightIconName="chevron" rightIconFlipRTL>
          go on
        </Button>
        <XIconButton color={colors.brand_primary} accessibilityLabel="Clear" />
      </View>
      <KitView backgroundColor={Color.Blue45} padding={16} borderRadius={12} style={styles.row}>
        <EveryType isOnDark />
      </KitView>
    </>
  );
}

/** The bold type has the two looks the other way round, and times get their width from their screen. */
const EveryType = ({ isOnDark }: { isOnDark: boolean }) =>
  Object.values(ButtonType).map((type) => (
    <Button
      key={type}
      type={type}
      invert={isOnDark !== (type === ButtonType.Bold)}
      style={type === ButtonType.Time && styles.time}
    >
      {type}
    </Button>
  ));

const styles = StyleSheet.create({
  time: { width: 80 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 16 },
});
