import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { readableColor } from '#/zelkui/src/style/readable-color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

/** Stands over the upper corner of a card, and is folded around its edge. */
export function PromotionRibbon({ promoText }: { promoText: string }) {
  const theme = useTheme();
  const ground = colorFromTheme(theme, Color.BackgroundChat);
  return (
    <View style={styles.ribbon}>
      <Text
        typo={Typography.InfoInfoBold}
        color={readableColor(theme, Color.BackgroundChat)}
        style={[styles.text, { backgroundColor: ground }]}
      >
        {promoText}
      </Text>
      <View style={[styles.fold, { borderTopColor: ground }]} />
    </View>
  );
}

const FOLD = 6;

const styles = StyleSheet.create({
  ribbon: { position: 'absolute', top: -12, start: -7, pointerEvents: 'none' },
  text: { fontSize: 12, lineHeight: 14, paddingHorizontal: 8, paddingVertical: 4 },
  fold: { width: 0, borderTopWidth: FOLD, borderStartWidth: FOLD, borderStartColor: 'transparent' },
});
