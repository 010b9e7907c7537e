import Pill from 'lucide-react-native/icons/pill';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function PharmacyIcon(props: VectorIconProps) {
  return <VectorIcon drawing={Pill} {...props} />;
}
