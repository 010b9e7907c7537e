import { arc, pie } from 'd3-shape';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { G, Path, Text } from 'react-native-svg';
import { useTheme } from 'styled-components/native';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { rawTypoFromTheme } from '#/zelkui/src/style/raw-typo-from-theme';
import { pressProps } from '#/zelkui/src/svg/press-props';
import { Typography } from '#/zelkui/src/typography';
import { calcSelectedXYShift } from './calc-selected-xy-shift';
import { medicationColor } from './medication-colors';

interface PieProps {
  /** In percent. */
  shares: number[];
  /** What the chart shows, for a screen reader. */
  label: string;
  selectedIndex: number;
  onPress: (index: number) => void;
}

const toSlices = pie<number>().sortValues(null);
const shape = arc();

export function Pie({ shares, label, selectedIndex, onPress }: PieProps) {
  const theme = useTheme();
  const radius = useWindowDimensions().width / 4;
  const size = 2.3 * radius;
  const shift = calcSelectedXYShift(shares, selectedIndex, radius);
  const { fontFamily, fontSize } = rawTypoFromTheme(theme, Typography.SystemBold).raw;
  const font = { fontFamily, fontSize, fill: colorFromTheme(theme, Color.TextGeneral) };
  const gap = shares.length > 1 ? colorFromTheme(theme, Color.BackgroundNotChat) : undefined;

  return (
    <View accessible role="img" aria-label={label} style={styles.chart}>
      <Svg
        width={size}
        height={size}
        viewBox={[-size / 2 - shift.x / 2, -size / 2 - shift.y / 2, size, size].join(' ')}
      >
        {toSlices(shares).map((slice) => {
          const { index, value } = slice;
          // A label stands nearer to the rim than to the centre, where a narrow slice has room for it.
          const [x, y] = shape.centroid({ ...slice, innerRadius: 0.3 * radius, outerRadius: radius });
          const outline = shape({ ...slice, innerRadius: 0, outerRadius: radius }) ?? '';
          const transform = index === selectedIndex ? `translate(${shift.x} ${shift.y})` : 'translate(0 0)';
          const press = pressProps(() => onPress(index));
          return (
            <G key={index} transform={transform}>
              <Path d={outline} fill={medicationColor(index)} stroke={gap} strokeWidth={2} {...press} />
              <Text x={x} y={y + fontSize / 3} textAnchor="middle" {...font} {...press}>
                {`${value}%`}
              </Text>
            </G>
          );
        })}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ chart: { alignItems: 'center' } });
