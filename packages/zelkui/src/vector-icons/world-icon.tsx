import Globe from 'lucide-react-native/icons/globe';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function WorldIcon(props: VectorIconProps) {
  return <VectorIcon drawing={Globe} {...props} />;
}
