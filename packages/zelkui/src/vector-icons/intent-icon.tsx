import { BrandAvatar } from './brand-avatar';
import type { VectorIconProps } from './vector-icon';

export function IntentIcon(props: VectorIconProps) {
  return <BrandAvatar {...props} />;
}
