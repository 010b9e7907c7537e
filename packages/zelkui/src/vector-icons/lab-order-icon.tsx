import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function LabOrderIcon(props: VectorIconProps) {
  return <VectorIcon drawing={ClipboardList} {...props} />;
}
