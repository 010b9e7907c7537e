import Check from 'lucide-react-native/icons/check';
import ListChecks from 'lucide-react-native/icons/list-checks';
import { Illustration } from './illustration';

export function TasksIcon() {
  return <Illustration icon={ListChecks} badge={Check} />;
}
