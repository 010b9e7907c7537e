import Check from 'lucide-react-native/icons/check';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function CheckmarkIcon(props: VectorIconProps) {
  return <VectorIcon drawing={Check} {...props} />;
}
