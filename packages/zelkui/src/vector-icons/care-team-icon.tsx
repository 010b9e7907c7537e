import Stethoscope from 'lucide-react-native/icons/stethoscope';
import { View } from 'react-native';
import { Disc } from '#/theme/src/icons/drawings/disc';
import { Color } from '../color';
import type { VectorIconProps } from './vector-icon';

/** The face of the care team. */
export function CareTeamIcon({ size = 48, width = size, height = size, style, ...rest }: VectorIconProps) {
  return (
    <View style={[{ width, height }, style]} {...rest}>
      <Disc icon={Stethoscope} ground={Color.BackgroundLight} ink={Color.TextLink} />
    </View>
  );
}
