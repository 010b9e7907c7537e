import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import Plus from 'lucide-react-native/icons/plus';
import { Illustration } from './illustration';

export function EmptyCarePlanIcon() {
  return <Illustration icon={ClipboardList} badge={Plus} />;
}
