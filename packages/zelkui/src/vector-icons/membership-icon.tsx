import BadgeCheck from 'lucide-react-native/icons/badge-check';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function MembershipIcon(props: VectorIconProps) {
  return <VectorIcon drawing={BadgeCheck} {...props} />;
}
