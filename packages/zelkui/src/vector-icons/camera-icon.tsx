import Camera from 'lucide-react-native/icons/camera';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function CameraIcon(props: VectorIconProps) {
  return <VectorIcon drawing={Camera} {...props} />;
}
