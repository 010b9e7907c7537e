import Paperclip from 'lucide-react-native/icons/paperclip';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function PaperclipIcon(props: VectorIconProps) {
  return <VectorIcon drawing={Paperclip} {...props} />;
}
