import Undo2 from 'lucide-react-native/icons/undo-2';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function UndoIcon(props: VectorIconProps) {
  return <VectorIcon drawing={Undo2} {...props} />;
}
