import CircleCheck from 'lucide-react-native/icons/circle-check';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function CheckCircleIcon(props: VectorIconProps) {
  return <VectorIcon drawing={CircleCheck} {...props} />;
}
