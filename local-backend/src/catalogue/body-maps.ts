import { bodyAreas } from '../services/content/body/body-areas';

const { front, back } = bodyAreas;

/** Every area of the body by its code, in the order in which they are offered. */
export const areaNames: Array<[code: string, name: string]> = [
  [front.head, 'Head'],
  [back.head, 'Back of the head'],
  [front.neck, 'Throat'],
  [back.neck, 'Neck'],
  [front.chest, 'Chest'],
  [back.chest, 'Upper back'],
  [front.belly, 'Belly'],
  [back.belly, 'Lower back'],
  [front.hips, 'Groin'],
  [back.hips, 'Buttocks'],
  [front.arms, 'Arms'],
  [front.hands, 'Hands'],
  [front.legs, 'Legs'],
  [front.feet, 'Feet'],
  [front.entire, 'All over the front'],
  [back.entire, 'All over the back'],
];

export interface BodyMap {
  prompt: string;
  areas: string[];
  /** An adult's map of the whole body zooms into its upper and its lower half. */
  isFullBody?: true;
}

/** The attribute that says where a symptom is felt. */
export const LOCATION = 'location';

const mapTable = {
  back_pain: { prompt: 'Where does it hurt?', areas: [back.neck, back.chest, back.belly, back.hips, back.legs] },
  stomach_pain: { prompt: 'Where does it hurt?', areas: [front.chest, front.belly, front.hips, back.belly] },
  ear_pain: {
    prompt: 'Where else does it hurt?',
    areas: [front.head, front.neck, front.chest, front.belly, back.head, back.neck],
  },
  rash: { prompt: 'Where is the rash?', areas: areaNames.map(([code]) => code), isFullBody: true },
} satisfies Record<string, BodyMap>;

export type MappedSymptom = keyof typeof mapTable;
export const bodyMaps: Record<MappedSymptom, BodyMap> = mapTable;
