import SendHorizontal from 'lucide-react-native/icons/send-horizontal';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function SendMessageIcon(props: VectorIconProps) {
  return <VectorIcon drawing={SendHorizontal} {...props} />;
}
