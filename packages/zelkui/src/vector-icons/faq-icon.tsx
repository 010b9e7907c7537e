import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import type { PartnerType } from '#/wire/src/editions';
import { VectorIcon, type VectorIconProps } from './vector-icon';

/** The drawing for an edition. They share it today, in their own colours. */
export function FAQIcon(_edition: PartnerType | undefined) {
  return FAQ;
}

function FAQ(props: VectorIconProps) {
  return <VectorIcon drawing={CircleQuestionMark} {...props} />;
}
