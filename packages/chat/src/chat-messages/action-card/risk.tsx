import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { contrast, READABLE } from '#/theme/src/palettes/contrast';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { ActionCardData } from './action-card-data';

export function Risk({ data, hideRisk }: { data: ActionCardData; hideRisk?: boolean }) {
  if (!data.riskGroup || hideRisk) return null;
  return (
    <View style={styles.row}>
      <Text typo={Typography.RiskTitleBold} role="heading" style={styles.title}>
        {Container.getInstance(Ids.Content).getString('chat.active_care.results.symptom_risk')}
      </Text>
      <RiskPill data={data} />
    </View>
  );
}

/** The server chooses the colour freely, so the label is white only where white can be read on it. */
export function RiskPill({ data: { riskGroup, riskGroupColor } }: { data: ActionCardData }) {
  const white = colorFromTheme(useTheme(), Color.TextOverAction);
  const isDark = white && riskGroupColor && contrast(white, riskGroupColor) >= READABLE;
  return (
    <View style={[styles.pill, { backgroundColor: riskGroupColor || undefined }]}>
      <Text typo={Typography.RiskIndicator} color={isDark ? Color.TextOverAction : Color.TextGeneral} align="center">
        {riskGroup}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards },
  title: { flex: 1 },
  pill: { justifyContent: 'center', minWidth: 120, minHeight: 40, paddingHorizontal: Spacing.inCard, borderRadius: 20 },
});
