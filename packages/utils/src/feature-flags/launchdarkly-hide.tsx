/*
 * The mirror of LaunchDarklyShow: children and fallback change places, so the children show while
 * the flag is false.
 */
import { type FlagWrapperProps, LaunchDarklyShow } from './launchdarkly-show';

export function LaunchDarklyHide({ children, fallback, ...flag }: FlagWrapperProps) {
  return (
    <LaunchDarklyShow {...flag} fallback={children}>
      {fallback}
    </LaunchDarklyShow>
  );
}
