/*
 * Describes back complaints that come from muscles, posture or an irritated nerve, as data to be
 * spread into the table of all conditions. Each entry here has a full course with medications, and
 * none is flagged as urgent. The serious possibilities, such as losing control of the bladder,
 * therefore appear only in the warnings of a course, and would be lost to a reader if those
 * weren't shown. The import brings in a type, which is erased, and PRIMARY_CARE, which is needed
 * at run time, so it can't become a type-only import as a whole.
 */
import { type ConditionProfile, PRIMARY_CARE } from '../condition-profile';

/**
 * None of these entries has labs, which shows that the field may be left out; a reader must handle
 * undefined and not only an empty list. The texts and the lists have to agree when edited: the
 * strain text says that scans are rarely needed, and its examinations name only movement_exam,
 * while sciatica also lists spine_mri. The medication numbers of a strain are 42 + 24 + 19 + 15 =
 * 100, and its withoutMedication of 25 is not part of that total. For poor posture that separate
 * number, 62, is higher than either medication's.
 */
export const back = {
  muscle_strain: {
    summary: 'A strain is an overstretched muscle, often after lifting or a sudden twist.',
    more: 'It can hurt a lot without being dangerous. Scans are rarely needed, because they don’t change the treatment.',
    specialists: [PRIMARY_CARE, 'Physical therapist'],
    examinations: ['movement_exam'],
    course: {
      signs: ['back_pain', 'stiffness'],
      warnings: ['Weakness or numbness in the legs', 'Losing control of bladder or bowels', 'Pain after a hard fall'],
      treatment:
        'Keep moving gently: bed rest slows the healing. Use cold for the first two days, and warmth after that.',
      medications: { ibuprofen: 42, naproxen: 24, acetaminophen: 19, cyclobenzaprine: 15 },
      withoutMedication: 25,
      recovery: {
        title: 'Most strains heal within two to four weeks',
        text: 'Return to lifting and sports step by step.',
        takes: ['days', 'weeks'],
      },
    },
  },
  poor_posture: {
    summary: 'Holding one position for hours tires the muscles of the back and neck, until they ache.',
    more: 'The pain builds up during the day and eases with movement. Nothing is damaged.',
    specialists: [PRIMARY_CARE, 'Physical therapist'],
    examinations: ['movement_exam'],
    course: {
      signs: ['back_pain', 'stiffness', 'headache'],
      warnings: ['Pain that wakes you at night', 'Weakness or numbness in an arm or leg'],
      treatment: 'Stand up every half hour, raise your screen to eye level, and strengthen your back twice a week.',
      medications: { ibuprofen: 58, acetaminophen: 42 },
      withoutMedication: 62,
      recovery: {
        title: 'It improves within a few weeks',
        text: 'The best posture is the next one: keep changing it.',
        takes: ['weeks'],
      },
    },
  },
  sciatica: {
    summary: 'Sciatica is pain that runs from the lower back down one leg, along an irritated nerve.',
    more: 'A bulging disk is the usual cause. It mostly shrinks by itself, and few people need surgery.',
    specialists: [PRIMARY_CARE, 'Physical therapist', 'Spine specialist'],
    examinations: ['spine_mri', 'movement_exam'],
    course: {
      signs: ['back_pain', 'leg_tingling', 'stiffness'],
      warnings: ['Numbness between the legs', 'Losing control of bladder or bowels', 'A leg that grows weaker'],
      treatment: 'Short walks and guided exercises help more than rest. Avoid long sitting and heavy lifting.',
      medications: { naproxen: 38, ibuprofen: 34, cyclobenzaprine: 16, acetaminophen: 12 },
      withoutMedication: 14,
      recovery: {
        title: 'Most people are better within six weeks',
        text: 'Tingling can outlast the pain.',
        takes: ['weeks', 'months'],
      },
    },
  },
} satisfies Record<string, ConditionProfile>;
