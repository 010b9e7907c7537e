/*
 * The picture is a stack of layers of one size: a still sheet with the rings and the middle
 * portrait, and over it three floating layers. Their durations differ, 3.2, 2.8 and 3.6 seconds,
 * so that they don't move in step.
 */
import { View, type ViewProps } from 'react-native';
import { Circle, G, Path } from 'react-native-svg';
import { Nurse, Physician, Professor } from './clinicians';
import { Floating } from './floating';
import { Portrait } from './portrait';
import { Sheet } from './sheet';

/** Three clinicians on the rings around one middle. */
export function CareTeam(props: ViewProps) {
  // The opacity falls with the index: 0.3 for the ring of radius 116, 0.2 for that of 172. The
  // middle portrait's radius of 96 leaves both rings in sight.
  return (
    <View {...props}>
      <Sheet>
        <G fill="none" stroke="#FFFFFF" strokeWidth={2}>
          {[116, 172].map((radius, index) => (
            <Circle key={radius} cx={195} cy={222} r={radius} strokeOpacity={0.3 - index * 0.1} />
          ))}
        </G>
        <Portrait at={[195, 226]} radius={96}>
          <Physician />
        </Portrait>
      </Sheet>
      <Floating seconds={3.2}>
        <Portrait at={[80, 112]} radius={56}>
          <Professor />
        </Portrait>
      </Floating>
      <Floating seconds={2.8}>
        <Portrait at={[314, 326]} radius={58}>
          <Nurse />
        </Portrait>
      </Floating>
      <Floating seconds={3.6}>
        <Circle cx={314} cy={112} r={30} fill="#FFFFFF" />
        <Path d="M314 98v28M300 112h28" stroke="#E4002B" strokeWidth={8} strokeLinecap="round" />
        <Circle cx={70} cy={318} r={12} fill="#FFFFFF" fillOpacity={0.3} />
      </Floating>
    </View>
  );
}
