import { StyleSheet } from 'react-native';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

/** A tablet over the hills at night. It fills its parent, and is dark enough for white text, above all at its foot. */
export function IntroPicture() {
  return (
    <Svg
      aria-hidden
      width="100%"
      height="100%"
      viewBox="0 0 390 700"
      preserveAspectRatio="xMidYMid slice"
      style={StyleSheet.absoluteFill}
    >
      <Rect width={390} height={700} fill="#0B3A5B" />
      <Circle cx={285} cy={175} r={210} fill="#0F4569" />
      <Circle cx={285} cy={175} r={130} fill="#145079" />
      <G rotation={-35} originX={225} originY={205}>
        <Path d="M225 165h-50a40 40 0 0 0 0 80h50z" fill="#E8F2FA" />
        <Path d="M225 165h50a40 40 0 0 1 0 80h-50z" fill="#2B8FFF" />
      </G>
      <Path d="M0 400q110 -80 220 -20t170 -30v350h-390z" fill="#09304C" />
      <Path d="M0 470q130 -50 240 0t150 -10v240h-390z" fill="#07263D" />
    </Svg>
  );
}
