import Users from 'lucide-react-native/icons/users';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function FamilyIcon(props: VectorIconProps) {
  return <VectorIcon drawing={Users} {...props} />;
}
