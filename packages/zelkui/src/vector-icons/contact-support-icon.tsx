import Headset from 'lucide-react-native/icons/headset';
import type { PartnerType } from '#/wire/src/editions';
import { VectorIcon, type VectorIconProps } from './vector-icon';

/** The drawing for an edition. They share it today, in their own colours. */
export function ContactSupportIcon(_edition: PartnerType | undefined) {
  return ContactSupport;
}

function ContactSupport(props: VectorIconProps) {
  return <VectorIcon drawing={Headset} {...props} />;
}
