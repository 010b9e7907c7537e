import Pill from 'lucide-react-native/icons/pill';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import { Illustration } from './illustration';

export function PrescriptionIcon() {
  return <Illustration icon={Pill} badge={ReceiptText} />;
}
