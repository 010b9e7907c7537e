import { useWindowDimensions } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { useTheme } from 'styled-components/native';

/** An envelope on its way, over the whole width of the screen. */
export function TopImage() {
  const { width } = useWindowDimensions();
  const { zelkui_colors: colors } = useTheme();
  const accent = colors.text_link;
  return (
    <Svg aria-hidden viewBox="0 0 375 224" width={width} height={(width * 224) / 375}>
      <Path d="M0 0h375v176c-52 34-116 48-188 48S52 210 0 176Z" fill={colors.background_light} />
      <Path
        d="M38 168c34 6 58-4 76-26"
        stroke={accent}
        strokeWidth={2}
        strokeDasharray="2 8"
        strokeLinecap="round"
        fill="none"
        opacity={0.6}
      />
      <Circle cx={66} cy={78} r={5} fill="none" stroke={accent} strokeWidth={2} opacity={0.5} />
      <Path d="M310 118v14M303 125h14" stroke={accent} strokeWidth={2} strokeLinecap="round" opacity={0.5} />
      <Circle cx={292} cy={70} r={3.5} fill={accent} opacity={0.5} />
      <Rect x={126} y={76} width={124} height={88} rx={14} fill={accent} opacity={0.12} />
      <Rect x={126} y={70} width={124} height={88} rx={14} fill="#FFFFFF" />
      <Path
        d="m132 80 46 38c6 5 14 5 20 0l46-38"
        fill="none"
        stroke={accent}
        strokeWidth={4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Circle cx={250} cy={152} r={19} fill={accent} stroke={colors.background_light} strokeWidth={4} />
      <Path
        d="m242 152 6 6 11-12"
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={3.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
