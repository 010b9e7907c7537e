import { BrandAvatar } from './brand-avatar';
import type { VectorIconProps } from './vector-icon';

export function OrvaneCreshAvatarIcon(props: VectorIconProps) {
  return <BrandAvatar {...props} />;
}
