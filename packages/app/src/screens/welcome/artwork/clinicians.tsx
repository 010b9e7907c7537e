/*
 * Three busts are drawn from one body. Nurse, Physician and Professor each hand their colours and
 * two groups of shapes to Clinician, which stacks these with the coat and face that all three
 * share. SVG paints in the order of the elements, so that order alone decides what covers what.
 * The busts are bare shapes, and a parent has to supply the Svg and their place in it.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path } from 'react-native-svg';

const INK = '#17364B';

/** Head and shoulders, 240 wide and as high, around the middle of the neck. */
export function Nurse() {
  return (
    <Clinician
      skin="#D19068"
      shade="#B4734C"
      behind={
        <Path
          d="M-50-24C-56-86-30-106 2-106C38-106 58-82 52-24C50 6 56 24 66 38C44 52-44 52-64 38C-52 22-48 4-50-24Z"
          fill={INK}
        />
      }
      hair={
        <Path
          d="M-45-24C-50-78-26-100 2-100C34-100 50-76 45-24C41-44 32-60 24-70C6-54-20-50-34-52C-40-46-43-38-45-24Z"
          fill={INK}
        />
      }
    />
  );
}

export function Physician() {
  // The beard covers the lower face, so a patch in the colour of the skin is laid on it for the
  // mouth. Its fill repeats the skin given to Clinician, and the two must change together.
  const hair = '#1B2430';
  return (
    <Clinician
      skin="#8A5640"
      shade="#6E4230"
      behind={<Ears color="#7E4D38" />}
      hair={
        <>
          <Path d="M-42-30C-38-8-30-6-18-8Q0-15 18-8C30-6 38-8 42-30C43 8 26 35 0 35C-26 35-43 8-42-30Z" fill={hair} />
          <Path d="M-16-3Q0-8 16-3Q12 14 0 14Q-12 14-16-3Z" fill="#8A5640" />
          <Path
            d="M-44-34C-48-82-26-100 0-100C26-100 48-82 44-34C42-52 36-62 30-66C10-72-10-72-30-66C-36-62-42-52-44-34Z"
            fill={hair}
          />
        </>
      }
    />
  );
}

export function Professor() {
  // The glasses have the same centres as the eyes in Face, 15 to either side at -26. Whoever moves
  // one must move the other.
  const hair = '#D9DEE4';
  return (
    <Clinician
      skin="#F2C3A2"
      shade="#DDA582"
      behind={
        <>
          <Circle cy={-104} r={24} fill={hair} />
          <Ears color="#E8B492" />
        </>
      }
      hair={
        <>
          <Path d="M-44-34C-50-80-26-98 0-98C26-98 50-80 44-34C40-54 26-70 0-72C-26-70-40-54-44-34Z" fill={hair} />
          <G fill="none" stroke={INK} strokeWidth={2.6}>
            <Circle cx={-15} cy={-26} r={11.5} />
            <Circle cx={15} cy={-26} r={11.5} />
            <Path d="M-3.5-27Q0-30 3.5-27M-26-28L-41-31M26-28L41-31" />
          </G>
        </>
      }
    />
  );
}

interface ClinicianProps {
  skin: string;
  /** The skin below the chin. */
  shade: string;
  /**
   * Painted first, so the neck, coat and head cover its inner part.
   */
  behind: ReactNode;
  /**
   * Painted over the skin and cheeks but under the nose, eyes and mouth, which is why a beard here
   * doesn't hide the smile.
   */
  hair: ReactNode;
}

function Clinician({ skin, shade, behind, hair }: ClinicianProps) {
  // The second shape in the shade's colour comes after the coat, because it is the skin that shows
  // in the open collar.
  return (
    <>
      {behind}
      <Path d="M-20 8H20V54C20 72-20 72-20 54Z" fill={shade} />
      <Coat />
      <Path d="M-19 51C-12 62 12 62 19 51L0 78Z" fill={shade} />
      <Path d="M-41-40C-41-72-24-86 0-86C24-86 41-72 41-40C41-2 24 27 0 27C-24 27-41-2-41-40Z" fill={skin} />
      <Circle cx={-25} cy={-9} r={7} fill="#E9604F" fillOpacity={0.22} />
      <Circle cx={25} cy={-9} r={7} fill="#E9604F" fillOpacity={0.22} />
      {hair}
      <Path d="M-1-22q-5 10 2 12" fill="none" stroke={shade} strokeWidth={3} strokeLinecap="round" />
      <Face />
    </>
  );
}

function Coat() {
  return (
    <>
      <Path d="M-118 160C-118 100-94 76-56 65L-19 50C-9 66 9 66 19 50L56 65C94 76 118 100 118 160Z" fill="#FFFFFF" />
      <Path d="M-30 54L-19 50C-9 66 9 66 19 50L30 54L3 124H-3Z" fill="#0B7C86" />
      <Path d="M-30 54L-52 76L-34 88L-38 98L-3 160V124ZM30 54L52 76L34 88L38 98L3 160V124Z" fill="#DCEBFB" />
      <Path
        d="M-41 60C-46 88-34 102-18 102M41 60C46 84 38 96 38 104"
        fill="none"
        stroke={INK}
        strokeWidth={5.5}
        strokeLinecap="round"
      />
      <Circle cx={38} cy={112} r={9} fill="#FFC24B" stroke={INK} strokeWidth={4.5} />
    </>
  );
}

function Face() {
  return (
    <>
      <Circle cx={-15} cy={-26} r={3.8} fill={INK} />
      <Circle cx={15} cy={-26} r={3.8} fill={INK} />
      <G fill="none" strokeLinecap="round">
        <Path d="M-22-39Q-15-44-8-40M22-39Q15-44 8-40" stroke={INK} strokeWidth={3} />
        <Path d="M-12 0Q0 13 12 0" stroke="#8C3F2B" strokeWidth={3.4} />
      </G>
    </>
  );
}

function Ears({ color }: { color: string }) {
  // The head reaches 41 to either side and the ears are centred at 42, so about half of each shows
  // when they are passed as behind.
  return (
    <>
      <Circle cx={-42} cy={-26} r={8.5} fill={color} />
      <Circle cx={42} cy={-26} r={8.5} fill={color} />
    </>
  );
}
