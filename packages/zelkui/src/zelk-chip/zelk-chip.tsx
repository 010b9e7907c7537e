import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color, type ColorName } from '../color';
import { readableColor } from '../style/readable-color';
import { Text } from '../text/text';
import { Typography } from '../typography';
import { View } from '../view/view';

export const ZelkChipTypes = { NEUTRAL: 'neutral', SECONDARY: 'secondary', ERROR: 'error' } as const;
export type ZelkChipType = (typeof ZelkChipTypes)[keyof typeof ZelkChipTypes];

const looks: Record<ZelkChipType, { ground: ColorName; text?: ColorName }> = {
  neutral: { ground: Color.Neutral_90, text: Color.Neutral_20 },
  secondary: { ground: Color.BrandSecondary },
  error: { ground: Color.Error, text: Color.OnError },
};

interface ZelkChipProps {
  label?: string;
  /** Its colours count before `bgColor`. */
  chipType?: ZelkChipType;
  bgColor?: ColorName;
}

/** A status or a tag. */
export function ZelkChip({ label, chipType, bgColor = Color.Gray80 }: ZelkChipProps) {
  const theme = useTheme();
  const look = chipType && looks[chipType];
  return (
    <View backgroundColor={look?.ground ?? bgColor} borderRadius={16} style={styles.chip}>
      {look ? (
        <Text color={look.text ?? readableColor(theme, look.ground)} style={[styles.label, styles.status]}>
          {label}
        </Text>
      ) : (
        <Text typo={Typography.Tag} style={[styles.label, { fontWeight: 'bold' }]}>
          {label}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { alignSelf: 'flex-start' },
  label: { paddingHorizontal: 8 },
  status: { fontFamily: 'Sofia Pro', fontSize: 13, lineHeight: 20, letterSpacing: 0.65, fontWeight: '700' },
});
