import CircleUserRound from 'lucide-react-native/icons/circle-user-round';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function MeProfileIcon(props: VectorIconProps) {
  return <VectorIcon drawing={CircleUserRound} {...props} />;
}
