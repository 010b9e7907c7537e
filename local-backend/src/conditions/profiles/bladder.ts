/*
 * Describes two infections that share burning urination as a sign, for use in the table of all
 * conditions. Both have a course, but they fill it differently: one has medication numbers and the
 * other has none. Because the signs overlap, the texts themselves point out that other infections
 * can feel the same and suggest a test or an examination. Keep those hints when shortening the
 * wording.
 */
import { type ConditionProfile, PRIMARY_CARE } from '../condition-profile';

/**
 * The yeast infection names an antifungal cream in its treatment text but has no medications
 * field, so an absent field doesn't mean that nothing helps. Code that lists or adds up
 * medications has to cope with undefined here. The urinary tract infection has two medications, 64
 * + 36 = 100, but no withoutMedication number. That one is absent too, not zero, and the
 * difference matters to anything that displays it.
 */
export const bladder = {
  urinary_tract_infection: {
    summary: 'Bacteria have reached the bladder. Passing urine burns, and the urge comes often.',
    more: 'Most women have it at least once. A sexually transmitted infection can feel the same, so ask for a test if that is possible.',
    specialists: [PRIMARY_CARE, 'Urologist'],
    labs: ['urine_test'],
    course: {
      signs: ['burning_urination', 'frequent_urination', 'stomach_pain'],
      warnings: ['A fever or chills', 'Pain in the side or the back', 'Nausea or vomiting'],
      treatment: 'A few days of antibiotics clear it. Drink plenty, and go as soon as you feel the need.',
      medications: { nitrofurantoin: 64, acetaminophen: 36 },
      recovery: {
        title: 'Most people feel better within two days',
        text: 'See a clinician again if you don’t, or if it comes back.',
        takes: ['days'],
      },
    },
  },
  yeast_infection: {
    summary: 'A yeast that lives on the skin has grown too much. It itches, and urine burns where the skin is sore.',
    more: 'It often follows antibiotics. It is harmless, but other infections can feel alike: the first time, have it looked at.',
    specialists: [PRIMARY_CARE, 'Gynecologist'],
    course: {
      signs: ['itching', 'burning_urination'],
      warnings: ['A fever or chills', 'Pain in the lower belly', 'Sores or blisters'],
      treatment: 'An antifungal cream from the pharmacy helps within days. Ask first in pregnancy.',
      recovery: {
        title: 'It clears up within a week',
        text: 'See a clinician if it doesn’t, or if it comes back within two months.',
        takes: ['days'],
      },
    },
  },
} satisfies Record<string, ConditionProfile>;
