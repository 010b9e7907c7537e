import CloudAlert from 'lucide-react-native/icons/cloud-alert';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import { Illustration } from './illustration';

export function ErrorIcon() {
  return <Illustration icon={CloudAlert} badge={RefreshCw} />;
}
