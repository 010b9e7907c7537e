import { BrandAvatar } from './brand-avatar';
import type { VectorIconProps } from './vector-icon';

export function ZelkAvatarIcon(props: VectorIconProps) {
  return <BrandAvatar {...props} />;
}
