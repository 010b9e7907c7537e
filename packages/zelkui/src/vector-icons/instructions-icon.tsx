import ListChecks from 'lucide-react-native/icons/list-checks';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function InstructionsIcon(props: VectorIconProps) {
  return <VectorIcon drawing={ListChecks} {...props} />;
}
