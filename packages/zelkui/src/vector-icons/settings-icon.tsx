import Cog from 'lucide-react-native/icons/settings';
import type { PartnerType } from '#/wire/src/editions';
import { VectorIcon, type VectorIconProps } from './vector-icon';

/** The drawing for an edition. They share it today, in their own colours. */
export function SettingsIcon(_edition: PartnerType | undefined) {
  return Settings;
}

function Settings(props: VectorIconProps) {
  return <VectorIcon drawing={Cog} {...props} />;
}
