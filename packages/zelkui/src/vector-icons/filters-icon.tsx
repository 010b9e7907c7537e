import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function FiltersIcon(props: VectorIconProps) {
  return <VectorIcon drawing={SlidersHorizontal} {...props} />;
}
