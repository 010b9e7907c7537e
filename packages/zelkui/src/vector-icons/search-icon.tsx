import Search from 'lucide-react-native/icons/search';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function SearchIcon(props: VectorIconProps) {
  return <VectorIcon drawing={Search} {...props} />;
}
