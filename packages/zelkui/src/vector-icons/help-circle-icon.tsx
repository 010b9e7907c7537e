import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import { VectorIcon, type VectorIconProps } from './vector-icon';

export function HelpCircleIcon(props: VectorIconProps) {
  return <VectorIcon drawing={CircleQuestionMark} {...props} />;
}
