import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function MedicalHistoryIcon(props: VectorIconProps) {
  return <VectorIcon drawing={ClipboardList} {...props} />;
}
