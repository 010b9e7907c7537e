import Images from 'lucide-react-native/icons/images';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function GalleryIcon(props: VectorIconProps) {
  return <VectorIcon drawing={Images} {...props} />;
}
