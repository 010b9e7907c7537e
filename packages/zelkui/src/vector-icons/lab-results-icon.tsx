import FlaskConical from 'lucide-react-native/icons/flask-conical';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function LabResultsIcon(props: VectorIconProps) {
  return <VectorIcon drawing={FlaskConical} {...props} />;
}
