import Check from 'lucide-react-native/icons/check';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function CheckIcon(props: VectorIconProps) {
  return <VectorIcon drawing={Check} {...props} />;
}
