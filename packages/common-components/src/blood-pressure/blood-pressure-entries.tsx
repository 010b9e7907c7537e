import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import type { Measurement } from '#/wire/src/profile';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { getFormattedDate, getFormattedTime } from '#/zelkui/src/zelk-date-time-picker/formatted-date';
import { getBPContent } from './texts';

/** The readings saved so far, a line each: "120/80 mmHg, 05/01/2024, 2:03pm". */
export function BloodPressureEntries({ entries }: { entries: Measurement[] }) {
  const borderColor = colorFromTheme(useTheme(), Color.GeneralSubtle);
  if (entries.length === 0) return null;
  return (
    <View>
      {entries.map((entry, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list only grows, and two readings may be alike
        <View key={position} style={[styles.line, { borderColor }]}>
          <Text typo={Typography.BodyMobile}>{describe(entry)}</Text>
        </View>
      ))}
    </View>
  );
}

function describe({ systolic, diastolic, effectiveDateTime: at }: Measurement): string {
  const pressure = `${systolic ?? '–'}/${diastolic ?? '–'} ${getBPContent().CONTENT_MMHG}`;
  return [pressure, getFormattedDate(at), getFormattedTime(at)].join(', ');
}

const styles = StyleSheet.create({ line: { paddingVertical: Spacing.inGroup, borderBottomWidth: 1 } });
