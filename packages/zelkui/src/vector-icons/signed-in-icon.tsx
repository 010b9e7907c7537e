import UserCheck from 'lucide-react-native/icons/user-check';
import type { PartnerType } from '#/wire/src/editions';
import { VectorIcon, type VectorIconProps } from './vector-icon';

/** The drawing for an edition. They share it today, in their own colours. */
export function SignedInIcon(_edition: PartnerType | undefined) {
  return SignedIn;
}

function SignedIn(props: VectorIconProps) {
  return <VectorIcon drawing={UserCheck} {...props} />;
}
