import CreditCard from 'lucide-react-native/icons/credit-card';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function CreditCardIcon(props: VectorIconProps) {
  return <VectorIcon drawing={CreditCard} {...props} />;
}
