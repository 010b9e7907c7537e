import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { useTheme } from 'styled-components/native';
import type { IconEntry } from '../icon-entry';

interface SpotProps {
  icon: IconEntry['source'];
  /** A second, smaller icon at the card's corner. */
  badge?: IconEntry['source'];
  color?: string;
}

/** The app's one kind of illustration: a card with an icon, before a soft shape in the edition's pale accent. */
export function Spot({ icon: Icon, badge: Badge, color }: SpotProps) {
  const { zelkui_colors: colors } = useTheme();
  const accent = color ?? colors.text_link;
  return (
    <View style={styles.box}>
      <Svg viewBox="0 0 160 120" width="100%" height="100%" style={StyleSheet.absoluteFill}>
        <Path
          d="M31 24C48 4 78 12 101 9c27-3 44 16 43 43-1 30-17 55-50 57-21 1-33-8-50-11C19 93 8 78 13 56c3-13 9-21 18-32Z"
          fill={colors.background_light}
        />
        <Circle cx={20} cy={22} r={4} fill="none" stroke={accent} strokeWidth={1.6} opacity={0.5} />
        <Path d="M146 84v10M141 89h10" stroke={accent} strokeWidth={1.8} strokeLinecap="round" opacity={0.5} />
        <Circle cx={132} cy={16} r={2.6} fill={accent} opacity={0.5} />
        <Rect x={50} y={28} width={60} height={68} rx={14} fill={accent} opacity={0.1} />
        <Rect x={50} y={25} width={60} height={68} rx={14} fill="#FFFFFF" />
        {Badge && <Circle cx={108} cy={88} r={14} fill={accent} stroke={colors.background_light} strokeWidth={3} />}
      </Svg>
      <View style={styles.icon}>
        <Icon width="100%" height="100%" color={accent} />
      </View>
      {Badge && (
        <View style={styles.badge}>
          <Badge width="100%" height="100%" color="#FFFFFF" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The icons have their places on the drawing, whatever room it is given.
  box: { width: '100%', aspectRatio: 160 / 120, marginVertical: 'auto' },
  icon: { position: 'absolute', left: '40%', top: '35.8%', width: '20%', height: '26.7%' },
  badge: { position: 'absolute', left: '62.5%', top: '66.6%', width: '10%', height: '13.3%' },
});
