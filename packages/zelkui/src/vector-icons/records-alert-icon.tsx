import FileWarning from 'lucide-react-native/icons/file-warning';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function RecordsAlertIcon(props: VectorIconProps) {
  return <VectorIcon drawing={FileWarning} {...props} />;
}
