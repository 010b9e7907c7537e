import type { Glyph } from '../services/content/glyphs';

// What the interviewer asks about. The content service has an entry for each; `{{name}}` is the patient's first name.

export interface Symptom {
  name: string;
  prompt: string;
  childPrompt?: string;
  glyph: Glyph;
  description?: string;
  /** Asked with a picture, whose caption stands before "%bubble%". */
  guided?: { prompt: string; picture: string };
  /** By code; "1" is the positive one. Without them the symptom is answered with yes or no. */
  answers?: Record<string, Value>;
  /** Stands over answers that are shown as icons. */
  heading?: string;
}

export interface Attribute {
  prompt: string;
  childPrompt?: string;
  /** By code, in the order in which they are offered. */
  values: Record<string, Value>;
}

/** Its text, alone or with a picture and an explanation. */
export type Value = string | { text: string; glyph: Glyph; description?: string };

export function textOf(value: Value): string {
  return typeof value === 'string' ? value : value.text;
}

export const NOT_SURE = 'not_sure';

const symptomTable = {
  high_temperature: {
    name: 'Fever',
    prompt: 'Do you have a fever?',
    childPrompt: 'Does {{name}} have a fever?',
    glyph: 'thermometer',
    description: 'A temperature of 100.4 °F (38 °C) or more, or feeling hot and shivery.',
  },
  bladder_control: {
    name: 'Loss of bladder control',
    prompt: 'Since the pain began, is it hard to hold or to pass urine?',
    childPrompt: 'Since the pain began, is it hard for {{name}} to hold or to pass urine?',
    glyph: 'toilet',
  },
  leg_tingling: {
    name: 'Tingling in a leg',
    prompt: 'Does a leg tingle or feel numb?',
    glyph: 'footprints',
    description: 'Pins and needles that run from the buttock down the leg, sometimes as far as the toes.',
    answers: { 1: 'Yes, in one leg', both: 'Yes, in both legs', neither: 'No', [NOT_SURE]: 'I’m not sure' },
  },
  vomiting: {
    name: 'Vomiting',
    prompt: 'Have you thrown up?',
    childPrompt: 'Has {{name}} thrown up?',
    glyph: 'tornado',
  },
  tender_belly: {
    name: 'Tender belly',
    prompt: 'Is the belly tender?',
    glyph: 'hand',
    guided: {
      prompt:
        'Press gently on the lower right of the belly, then let go quickly. %bubble% Does it hurt more on letting go?',
      picture: 'belly_press',
    },
    answers: { 1: 'It hurts more', same: 'It doesn’t', [NOT_SURE]: 'I can’t tell' },
  },
  mood: {
    name: 'Mood',
    prompt: 'How much does it bother you?',
    childPrompt: 'How much does it bother {{name}}?',
    glyph: 'frown',
    heading: 'Pick the closest face',
    answers: {
      a_little: { text: 'A little', glyph: 'face-slightly-smiling' },
      some: { text: 'Quite a bit', glyph: 'face-neutral' },
      a_lot: { text: 'A lot', glyph: 'frown' },
    },
  },
  swelling_behind_ear: {
    name: 'Swelling behind the ear',
    prompt: 'Is the bone behind the ear red or swollen?',
    glyph: 'ear',
    description: 'The ear may stand out more than the other one.',
  },
  runny_nose: { name: 'Runny nose', prompt: 'Is the nose running?', glyph: 'droplets' },
  tiredness: {
    name: 'Tiredness',
    prompt: 'Do you feel more tired than usual?',
    childPrompt: 'Is {{name}} more tired than usual?',
    glyph: 'battery-low',
    description: 'Having no energy for everyday things, even after a night’s sleep.',
  },
  light_sensitivity: {
    name: 'Light hurts',
    prompt: 'Does light hurt the eyes?',
    glyph: 'eye',
    description: 'Ordinary daylight or a screen feels too bright, and a dark room brings relief.',
  },
  swollen_lips: {
    name: 'Swollen lips or tongue',
    prompt: 'Are your lips or tongue swollen?',
    childPrompt: 'Are {{name}}’s lips or tongue swollen?',
    glyph: 'wind',
  },
} satisfies Record<string, Symptom>;

const attributeTable = {
  kind_of_pain: {
    prompt: 'What does the pain feel like?',
    values: {
      sharp: { text: 'Sharp', glyph: 'zap' },
      dull: { text: 'Dull', glyph: 'waves-horizontal' },
      burning: { text: 'Burning', glyph: 'flame' },
    },
  },
  severity: {
    prompt: 'How strong is the pain?',
    childPrompt: 'How strong does {{name}}’s pain seem?',
    values: { mild: 'Mild', moderate: 'Moderate', severe: 'Strong', unbearable: 'Unbearable' },
  },
  duration: {
    prompt: 'How long has it been going on?',
    values: {
      hours: 'A few hours',
      one_day: 'A day',
      days: 'A few days',
      one_week: 'A week',
      weeks: 'A few weeks',
      months: 'Months',
    },
  },
  after_lifting: { prompt: 'Did it begin after lifting or twisting?', values: { lifting: 'After lifting' } },
  after_swimming: { prompt: 'Did it begin after swimming?', values: { swimming: 'After swimming' } },
  worse_with: {
    prompt: 'What makes it worse?',
    values: { eating: 'Eating', hunger: 'An empty stomach', lying: 'Lying down', moving: 'Moving' },
  },
  ear_signs: {
    prompt: 'Have you noticed any of these?',
    values: {
      fluid: 'Fluid from the ear',
      muffled: 'Muffled hearing',
      cold: 'A cold in the last week',
      itchy_ear: 'Itching in the ear',
      bad_nights: 'Waking at night',
      chewing: 'Pain on chewing',
    },
  },
  look_of_rash: {
    prompt: 'Which of these does it look like?',
    values: {
      dots: { text: 'Small dots', glyph: 'grip', description: 'Many flat or slightly raised red spots.' },
      welts: {
        text: 'Raised welts',
        glyph: 'waves-horizontal',
        description: 'They itch, and come and go within hours.',
      },
      ring: { text: 'A ring', glyph: 'circle-dot', description: 'A scaly edge around clearer skin.' },
      blisters: { text: 'Blisters', glyph: 'droplet', description: 'Small bumps filled with clear fluid.' },
    },
  },
  contact: {
    prompt: 'Did any of these come before it?',
    values: {
      plants: { text: 'Plants', glyph: 'leaf' },
      products: { text: 'A new soap or cream', glyph: 'spray-can' },
      insects: { text: 'Insects or a tick', glyph: 'bug' },
      medicine: { text: 'A new medicine', glyph: 'pill' },
    },
  },
} satisfies Record<string, Attribute>;

export type SymptomCode = keyof typeof symptomTable;
export type AttributeCode = keyof typeof attributeTable;
export const symptoms: Record<SymptomCode, Symptom> = symptomTable;
export const attributes: Record<AttributeCode, Attribute> = attributeTable;
