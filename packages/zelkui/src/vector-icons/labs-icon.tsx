import ClipboardCheck from 'lucide-react-native/icons/clipboard-check';
import FlaskConical from 'lucide-react-native/icons/flask-conical';
import { Illustration } from './illustration';

export function LabsIcon() {
  return <Illustration icon={FlaskConical} badge={ClipboardCheck} />;
}
