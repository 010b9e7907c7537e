import Mail from 'lucide-react-native/icons/mail';
import type { PartnerType } from '#/wire/src/editions';
import { VectorIcon, type VectorIconProps } from './vector-icon';

/** The drawing for an edition. They share it today, in their own colours. */
export function CommunicationPreferencesIcon(_edition: PartnerType | undefined) {
  return CommunicationPreferences;
}

function CommunicationPreferences(props: VectorIconProps) {
  return <VectorIcon drawing={Mail} {...props} />;
}
