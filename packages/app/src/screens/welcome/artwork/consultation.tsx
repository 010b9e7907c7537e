/*
 * A large portrait rests on a still sheet, and three small signs float over it, each in a layer
 * with its own duration. Answer, Heart and Appointment draw around their own origin, and a
 * translate puts them in place on the sheet.
 */
import { View, type ViewProps } from 'react-native';
import { Circle, G, Path, Rect } from 'react-native-svg';
import { Nurse } from './clinicians';
import { Floating } from './floating';
import { Portrait } from './portrait';
import { Sheet } from './sheet';

/** A clinician who listens, cares, and sees to the rest. */
export function Consultation(props: ViewProps) {
  return (
    <View {...props}>
      <Sheet>
        <Circle cx={195} cy={206} r={190} fill="#FFFFFF" fillOpacity={0.05} />
        <Circle cx={195} cy={206} r={163} fill="#FFFFFF" fillOpacity={0.08} />
        <Portrait at={[195, 206]} radius={136}>
          <Nurse />
        </Portrait>
      </Sheet>
      <Floating seconds={2.6}>
        <Answer />
      </Floating>
      <Floating seconds={3.4}>
        <Heart />
      </Floating>
      <Floating seconds={3}>
        <Appointment />
      </Floating>
    </View>
  );
}

/**
 * Each sign draws its outline twice: first with this, 6 units lower, then in its own colour on
 * top.
 */
const SHADOW = { fill: '#0C56A6', fillOpacity: 0.18 };

function Answer() {
  const bubble =
    'M-46-28H46a22 22 0 0 1 22 22V6a22 22 0 0 1-22 22H36L46 48L12 28H-46a22 22 0 0 1-22-22V-6a22 22 0 0 1 22-22Z';
  // The three dots lie at -24, 0 and 24. Their opacity is also their key, so no two may have the
  // same.
  return (
    <G transform="translate(88 92)">
      <Path d={bubble} transform="translate(0 6)" {...SHADOW} />
      <Path d={bubble} fill="#FFFFFF" />
      {[1, 0.6, 0.3].map((opacity, index) => (
        <Circle key={opacity} cx={index * 24 - 24} r={7} fill="#2B8FFF" fillOpacity={opacity} />
      ))}
    </G>
  );
}

function Heart() {
  return (
    <G transform="translate(330 128)">
      <Circle cy={6} r={32} {...SHADOW} />
      <Circle r={32} fill="#FFC24B" />
      <Path d="M0 15C-18 3-17-11-8-13C-3-14 0-9 0-7C0-9 3-14 8-13C17-11 18 3 0 15Z" fill="#FFFFFF" />
    </G>
  );
}

function Appointment() {
  // The tick is drawn in relative steps, from (-40, 0) over (-36, 5) to (-28, -4), which keeps it
  // inside the circle around (-34, 0). Whoever moves the circle has to move only its first point.
  return (
    <G transform="translate(92 322)">
      <Rect x={-62} y={-22} width={128} height={56} rx={18} {...SHADOW} />
      <Rect x={-62} y={-28} width={128} height={56} rx={18} fill="#FFFFFF" />
      <Circle cx={-34} r={14} fill="#17855B" />
      <Path
        d="m-40 0 4 5 8-9"
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={3.2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Rect x={-8} y={-12} width={58} height={8} rx={4} fill="#CFE6FF" />
      <Rect x={-8} y={4} width={38} height={8} rx={4} fill="#CFE6FF" />
    </G>
  );
}
