import Plus from 'lucide-react-native/icons/plus';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function ZidiruPlusIcon(props: VectorIconProps) {
  return <VectorIcon drawing={Plus} {...props} />;
}
