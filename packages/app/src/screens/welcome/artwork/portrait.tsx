import { type PropsWithChildren, useId } from 'react';
import { Circle, ClipPath, Defs, G, Path } from 'react-native-svg';

interface PortraitProps extends PropsWithChildren {
  at: readonly [x: number, y: number];
  radius: number;
}

/** One of the clinicians in a round window, which leaves room above it for the hair. */
export function Portrait({ at: [x, y], radius, children }: PortraitProps) {
  const id = useId();
  return (
    <G transform={`translate(${x} ${y}) scale(${radius / 136})`}>
      <Defs>
        <ClipPath id={id}>
          <Path d="M-195-205H195V0H136A136 136 0 0 1-136 0H-195Z" />
        </ClipPath>
      </Defs>
      <Circle r={136} fill="#CFE6FF" />
      <G clipPath={`url(#${id})`}>
        <G transform="translate(0 -15) scale(1.16)">{children}</G>
      </G>
    </G>
  );
}
