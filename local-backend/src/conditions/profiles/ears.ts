/*
 * Describes infections of the middle ear and of the ear canal, as data for the table of all
 * conditions. The two share signs, specialists and the same examination, so the prose has to tell
 * them apart: one often follows a cold, the other hurts when the outer ear is pulled. Both offer a
 * course with medications, and neither has labs.
 */
import { type ConditionProfile, PRIMARY_CARE } from '../condition-profile';

/**
 * Only the middle ear infection has a withoutMedication number, 14, in line with its text that
 * many clear up without antibiotics. Swimmer's ear, which is treated with drops, leaves the field
 * out. The number is not a remainder of the medications: 44 + 31 + 25 already makes 100 without
 * it. The specialist names other than PRIMARY_CARE are plain strings, repeated in the airways
 * entries, so a change of spelling has to be made in both places to keep them equal.
 */
export const ears = {
  middle_ear_infection: {
    summary: 'In a middle ear infection, fluid behind the eardrum becomes infected, often after a cold.',
    more: 'Most children have had one by the age of three, because their ears drain less well. Many clear up without antibiotics.',
    specialists: [PRIMARY_CARE, 'Ear, nose and throat specialist'],
    examinations: ['ear_exam'],
    course: {
      signs: ['ear_pain', 'high_temperature', 'muffled', 'runny_nose'],
      warnings: [
        'Redness or swelling behind the ear',
        'Fluid or blood from the ear',
        'Any fever in a baby under three months',
      ],
      treatment: 'Pain relief comes first. A clinician may wait two or three days before giving an antibiotic.',
      medications: { amoxicillin: 44, ibuprofen: 31, acetaminophen: 25 },
      withoutMedication: 14,
      recovery: {
        title: 'The pain eases within three days',
        text: 'Hearing can stay muffled for a few weeks while the fluid drains.',
        takes: ['days', 'weeks'],
      },
    },
  },
  swimmers_ear: {
    summary: 'Swimmer’s ear is an infection of the ear canal. It hurts when the outer ear is pulled.',
    more: 'Trapped water or cotton swabs damage the canal’s thin skin, and germs settle there. It isn’t catching.',
    specialists: [PRIMARY_CARE, 'Ear, nose and throat specialist'],
    examinations: ['ear_exam'],
    course: {
      signs: ['ear_pain', 'itching', 'muffled'],
      warnings: ['Redness that spreads to the face or neck', 'A fever, above all with diabetes'],
      treatment: 'Ear drops clear it up. Keep the ear dry, and leave out earbuds and swabs until it has healed.',
      medications: { ear_drops: 68, ibuprofen: 20, acetaminophen: 12 },
      recovery: {
        title: 'It clears within about a week',
        text: 'The pain should ease after two days of drops.',
        takes: ['days'],
      },
    },
  },
} satisfies Record<string, ConditionProfile>;
