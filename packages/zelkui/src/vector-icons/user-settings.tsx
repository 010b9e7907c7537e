import UserCog from 'lucide-react-native/icons/user-cog';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function UserSettings(props: VectorIconProps) {
  return <VectorIcon drawing={UserCog} {...props} />;
}
