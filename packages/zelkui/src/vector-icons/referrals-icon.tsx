import ArrowRight from 'lucide-react-native/icons/arrow-right';
import Hospital from 'lucide-react-native/icons/hospital';
import { Illustration } from './illustration';

export function ReferralsIcon() {
  return <Illustration icon={Hospital} badge={ArrowRight} />;
}
